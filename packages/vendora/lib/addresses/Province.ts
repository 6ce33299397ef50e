/*
 * Adds nothing to `Region`; `Provinces` makes its records from this class.
 */
import Region from "./Region";

export default class Province extends Region {}
