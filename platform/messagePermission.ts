import { hasShell, plugin } from "./bridge";
import { inTime } from "./inTime";
import { getOneSignal } from "./oneSignal";

/** Knows whether the phone lets the app show messages. */
interface MessageDiagnostic {
	isEnabled(): Promise<boolean>;
}

/** Asks the customer whether the app may show messages. */
interface MessagePermission {
	/** Answers whether the customer allows it. Some phones answer another value, or none. */
	request(): Promise<unknown>;
}

declare module "./bridge" {
	interface Plugins {
		messageDiagnostic: MessageDiagnostic;
		messagePermission: MessagePermission;
	}
}

/** A phone that doesn't answer in time counts as one that shows no messages. */
export function getMessageDiagnostic(): MessageDiagnostic | undefined {
	const diagnostic = plugin("messageDiagnostic") ?? getBrowserDiagnostic();
	if (!diagnostic) return undefined;
	const isEnabled = () =>
		new Promise<boolean>((resolve, reject) =>
			diagnostic.isEnabled().then(inTime(resolve, false), reject),
		);
	return { isEnabled };
}

/** In a browser the push service knows whether messages are shown, if there is such a service. */
function getBrowserDiagnostic(): MessageDiagnostic | undefined {
	const service = hasShell() ? undefined : getOneSignal();
	if (!service) return undefined;
	const isEnabled = () =>
		new Promise<boolean>((resolve) =>
			service.getDeviceState((state) =>
				resolve(state.hasNotificationPermission),
			),
		);
	return { isEnabled };
}

export function getMessagePermission(): MessagePermission | undefined {
	return plugin("messagePermission");
}
