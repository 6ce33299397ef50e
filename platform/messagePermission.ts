import { hasShell, plugin } from "./bridge";
import { getOneSignal } from "./oneSignal";

/** Knows whether the phone lets the app show messages. */
interface MessageDiagnostic {
	isEnabled(): Promise<boolean>;
}

/** Asks the customer whether the app may show messages. */
interface MessagePermission {
	request(): Promise<boolean>;
}

declare module "./bridge" {
	interface Plugins {
		messageDiagnostic: MessageDiagnostic;
		messagePermission: MessagePermission;
	}
}

/** In a browser the service that sends the messages knows it, where there is one. */
export function getMessageDiagnostic(): MessageDiagnostic | undefined {
	const diagnostic = plugin("messageDiagnostic");
	const service = hasShell() ? undefined : getOneSignal();
	if (diagnostic || !service) return diagnostic;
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
