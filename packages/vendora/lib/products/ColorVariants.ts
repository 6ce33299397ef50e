import { FirebaseCollection } from "tidewire";
import { path } from "../core/requests/path";
import ColorVariant from "./ColorVariant";

/** All the colours that an article comes in. */
export default class ColorVariants extends FirebaseCollection<
	ColorVariant,
	{ parentCode: string }
> {
	override get model() {
		return ColorVariant;
	}

	override url(): string {
		return path`/colorVariants/${this.params.parentCode}`;
	}

	/** Points the list to another article. The colours of the same one stay. */
	setParentCode(parentCode: string): this {
		if (parentCode === this.params.parentCode) return this;
		this.releaseFirebase();
		this.params = { parentCode };
		this.reset();
		return this;
	}

	/** Those that are sold online. */
	getB2C(): ColorVariants {
		const { params } = this;
		const colors = this.where({ channel: "b2c" });
		return new ColorVariants(colors, { params });
	}
}
