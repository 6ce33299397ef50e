import context from "ambientbox";
import type { EventTable } from "modelbase";
import { addContent, type ModalViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { callBack } from "../../core/requests/promises";
import { sendCovered } from "../../core/requests/sendCovered";
import BarModal from "../../core/views/BarModal";
import { changeCard } from "../cardRequests";
import type FidelityCard from "../FidelityCard";
import FidelityCardController from "../FidelityCardController";
import create_fidelity_modal, {
	create,
	getTitle,
} from "./create_fidelity_modal";
import "./CreateFidelityModal.css";

declare module "busline" {
	interface BusEvents {
		"user:newFidelityCard": [code: unknown];
	}
}

/** Neither error nor card when she has left without asking for one. */
type Done = (error?: unknown, card?: FidelityCard) => void;

interface CreateFidelityOptions extends ModalViewOptions {
	model: FidelityCard;
	/** Whether the dialog leaves once the shop has answered; it does unless this says no. */
	autoClose?: boolean;
}

/** Gives a customer without a loyalty card one, and tells her first what it is. */
export default class CreateFidelityModal extends BarModal<
	CreateFidelityOptions,
	Parameters<Done>
> {
	declare model: FidelityCard;
	#isSending = false;

	constructor(options: CreateFidelityOptions) {
		super(options);
		this.debounce("onFidelityDescriptionLinkClick");
	}

	/** Calls back once, whatever comes of it. */
	static showModal(
		options: CreateFidelityOptions,
		done?: Done,
	): CreateFidelityModal {
		const { state } = context;
		return new CreateFidelityModal({ state, ...options }).open(done);
	}

	override addClass(): string {
		return "create-fidelity-modal";
	}

	override events(): EventTable {
		return {
			"click .js-description a": (event) => {
				event.preventDefault();
				this.onFidelityDescriptionLinkClick(event);
			},
			"click .js-create": "onCreateClick",
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		for (const content of this.cache.$content)
			setContent(content, create_fidelity_modal());
		for (const container of this.cache.$container)
			addContent(container, create());
		return this;
	}

	override onNavigationLeftSideClick(): void {
		this.onCancel();
	}

	override onCancel(): void {
		this.close();
	}

	/** It opens above the dialog, which stays. */
	onFidelityDescriptionLinkClick(event: JQuery.TriggeredEvent): void {
		const path = event.currentTarget.getAttribute("href");
		const state = this.getState();
		FidelityCardController.openFidelityPageByPath({ path, state });
	}

	/** One card is enough, however often she taps. */
	onCreateClick(): void {
		const { model } = this;
		if (this.#isSending || !model.isNew()) return;
		this.#isSending = true;
		const end = (error?: unknown) => {
			this.#isSending = false;
			this.answer(error, model);
			if (this.options.autoClose !== false) this.close();
		};
		sendCovered(
			(_handlers, done) => callBack(changeCard(model, "new"), done),
			() => {
				const { pubsub } = context;
				const text = l("FIDELITY_CARD->NEW_FIDELITY_SUCCESS_MESSAGE");
				pubsub.trigger("notify", text);
				pubsub.trigger("user:newFidelityCard", model.id);
				pubsub.trigger("analytics", "fidelity_request_page_ok");
				end();
			},
			end,
		);
	}

	protected override getTitle(): string {
		return getTitle();
	}
}
