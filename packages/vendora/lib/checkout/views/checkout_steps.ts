import { html } from "paneworks";

interface Steps {
	/** The number of the current step, from 1 on. */
	current: number;
	labels: string[];
}

/** Each step that was reached gets a tick, except the first. */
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
