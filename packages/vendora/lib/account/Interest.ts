/*
 * A choice with a type of its own, adding nothing to Choice.
 */
import Choice from "../core/records/Choice";

export default class Interest extends Choice {}
