import { html } from "paneworks";

interface Steps {
	/** From 1 on: where the customer is. */
	current: number;
	labels: string[];
}

/** A tick tells of a step that she had to do something for. */
export default ({ current, labels }: Steps) => html`
<ol class="checkout-steps-container step-${current}">${labels.map(
	(label, index) => {
		const step = index + 1;
		const isReached = step <= current;
		return html`
	<li class="step ${isReached && "reached"}" aria-current="${step === current ? "step" : "false"}">${isReached && step > 1 && html`<i class="icon-check"></i>`}${label}</li>`;
	},
)}
</ol>`;
