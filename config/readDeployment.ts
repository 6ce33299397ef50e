import { readFileSync } from "node:fs";
import { type Deployment, optional, required } from "./forms.ts";

/**
 * Reads the settings of a deployment and refuses them when a value is missing,
 * has the wrong form or isn't known. The error names the keys, never the values:
 * some are secret.
 */
export function readDeployment(path: string): Deployment {
	return checkDeployment(parse(readFileSync(path, "utf8"), path), path);
}

/** The parser's own error would quote the text. */
function parse(text: string, path: string): Record<string, unknown> {
	try {
		return JSON.parse(text);
	} catch {
		throw new Error(`${path} isn't valid JSON`);
	}
}

export function checkDeployment(
	settings: Record<string, unknown>,
	path: string,
): Deployment {
	const forms = { ...required, ...optional };
	const faults: string[] = [];
	for (const [key, form] of Object.entries(forms)) {
		if (!Object.hasOwn(settings, key)) {
			if (key in required) faults.push(`${key} is missing: ${form.wanted}`);
		} else if (!form.accepts(settings[key])) {
			faults.push(`${key} must be ${form.wanted}`);
		}
	}
	for (const key of Object.keys(settings)) {
		if (!Object.hasOwn(forms, key)) faults.push(`${key} is no known setting`);
	}
	if (faults.length > 0) throw new Error(`${path}: ${faults.join("; ")}`);
	return settings as Deployment;
}
