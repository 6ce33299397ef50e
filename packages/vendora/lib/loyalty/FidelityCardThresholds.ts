import Choices from "../core/records/Choices";
import FidelityCardThreshold from "./FidelityCardThreshold";

export default class FidelityCardThresholds extends Choices<FidelityCardThreshold> {
	override get model() {
		return FidelityCardThreshold;
	}

	override get listName(): string {
		return "fidelityThresholds";
	}
}
