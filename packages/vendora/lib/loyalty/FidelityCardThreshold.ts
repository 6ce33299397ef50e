import Choice from "../core/records/Choice";

/** A number of points, and the discount that it is worth. */
export default class FidelityCardThreshold extends Choice {}
