import { fileURLToPath } from "node:url";
import { Service } from "../http/service";
import { WebRoot } from "../http/web-root";
import type { Sandbox } from "../sandbox";

const SCRIPTS = new URL("../payment/wallet", import.meta.url);

/** Serves the scripts of the wallet, and the endpoint with which they approve a payment. */
export default function wallet({ folders, services, wallet }: Sandbox): void {
	const approvals = new Service("/wallet/approvals");
	approvals.on("POST", ({ body }) => ({
		nonce: wallet.approve(Math.round(Number(body.amount) * 100)),
	}));
	services.push(approvals);
	folders.push(new WebRoot(fileURLToPath(SCRIPTS), "/wallet/"));
}
