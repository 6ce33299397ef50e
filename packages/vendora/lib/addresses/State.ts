/*
 * Adds nothing to `Region`; `States` makes its records from this class.
 */
import Region from "./Region";

export default class State extends Region {}
