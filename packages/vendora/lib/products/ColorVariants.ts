import { FirebaseCollection } from "tidewire";
import { path } from "../core/requests/path";
import ColorVariant from "./ColorVariant";

/** The colours of an article. */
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

	/** Makes this the list of another article. For the same article nothing changes. */
	setParentCode(parentCode: string): this {
		if (parentCode === this.params.parentCode) return this;
		this.releaseFirebase();
		this.params = { parentCode };
		this.reset();
		return this;
	}

	/** The colours that are sold online. */
	getB2C(): ColorVariants {
		const { params } = this;
		const colors = this.where({ channel: "b2c" });
		return new ColorVariants(colors, { params });
	}
}
