import context from "ambientbox";
import type { EventTable } from "modelbase";
import { addContent, type ModalViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { once } from "../../core/requests/once";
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

/** Gets neither an error nor a card when the customer closes the dialog. */
type Done = (error?: unknown, card?: FidelityCard) => void;

interface CreateFidelityOptions extends ModalViewOptions {
	model: FidelityCard;
	/** Whether the dialog closes once the shop has answered. True by default. */
	autoClose?: boolean;
}

/** Explains the loyalty card, and gives one to a customer who has none. */
export default class CreateFidelityModal extends BarModal<
	CreateFidelityOptions,
	Parameters<Done>
> {
	declare model: FidelityCard;
	readonly #createOnce = once();

	constructor(options: CreateFidelityOptions) {
		super(options);
		this.debounce("onFidelityDescriptionLinkClick");
	}

	/** Calls back once, also when the customer closes the dialog. */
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
		setContent(this.cache.content, create_fidelity_modal());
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

	/** Opens the page above the dialog, which stays open. */
	onFidelityDescriptionLinkClick(event: JQuery.TriggeredEvent): void {
		const path = event.currentTarget.getAttribute("href");
		const state = this.getState();
		FidelityCardController.openFidelityPageByPath({ path, state });
	}

	onCreateClick(): void {
		if (this.model.isNew())
			this.#createOnce((release) => this.#create(release));
	}

	protected override getTitle(): string {
		return getTitle();
	}

	#create(release: () => void): void {
		const { model } = this;
		const end = (error?: unknown) => {
			release();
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
}
