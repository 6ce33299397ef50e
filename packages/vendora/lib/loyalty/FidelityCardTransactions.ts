import CoreCollection from "../core/records/CoreCollection";
import FidelityCardTransaction from "./FidelityCardTransaction";

export default class FidelityCardTransactions extends CoreCollection<FidelityCardTransaction> {
	override get model() {
		return FidelityCardTransaction;
	}
}
