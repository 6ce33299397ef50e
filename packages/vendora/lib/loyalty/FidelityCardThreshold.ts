import Choice from "../core/records/Choice";

/** From how many points on there is a discount, as the shop lists it. */
export default class FidelityCardThreshold extends Choice {}
