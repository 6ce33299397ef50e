import { $ } from "modelbase";
import { beforeAll, expect, test } from "vitest";
import { useShop } from "../../tests/support/Shop";
import { sendGatewayHeaders } from "./gatewayHeaders";

const shop = useShop();

beforeAll(() => {
	sendGatewayHeaders();
});

test("the gateway gets the app's id and secret, and no other address does", async () => {
	await $.ajax(`${env.API_URL}/anything`).catch(() => {});
	const [call] = await shop.calls();
	expect(call?.headers).toMatchObject({
		client_id: env.MULE_CLIENT_ID,
		client_secret: env.MULE_CLIENT_SECRET,
	});
	const elsewhere = env.API_URL.replace("127.0.0.1", "localhost");
	for (const address of [`${shop.address}/other`, `${elsewhere}/a`, "/own"]) {
		let sent: object | undefined;
		const beforeSend = (_request: unknown, settings: JQuery.AjaxSettings) => {
			sent = settings.headers;
			return false as const;
		};
		$.ajax({ url: address, beforeSend }).catch(() => {});
		expect(sent ?? {}).not.toHaveProperty("client_secret");
	}
});

test("after an answer that was cut off, the browser's cache isn't asked again", async () => {
	const ask = () =>
		Promise.resolve($.ajax(`${env.API_URL}/brands/QZ/countries/IT/provinces`));
	await shop.forgetCalls();
	await shop.misbehave({ body: '{"provinces":[{"iso' });
	await expect(ask()).rejects.toMatchObject({ status: 200 });
	await ask().catch(() => {});
	const calls = await shop.calls();
	expect(calls.map(({ query }) => "_" in query)).toEqual([false, true]);
});
