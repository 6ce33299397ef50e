/*
 * Maps each event of the app to the name and parameters that the analytics service receives.
 * FirebaseAnalytics finds a row by its slugified key, calls it with the event's data and an
 * EventContext, passes each returned value through maskEmails, and spreads the result over the
 * default parameters, so a row's own values win. The rows build their parameters with the small
 * functions below the table and with getItems. The table is also a source of types: busEvents
 * derives from each row's first parameter what a sender must pass, so changing that type changes
 * the calls that compile.
 */
import { isUatEnv } from "../core/device/application";
import {
	getItems,
	getSingleItem,
	type ItemOptions,
	type Trackable,
} from "./items";
import { maskError, maskSecrets } from "./mask";
import { slugifyKey, slugifyValue } from "./slugify";

/** The circumstances of an event. */
export interface EventContext {
	/** The screen that the event names, or the one in front. */
	screen: string | null;
	/**
	 * The values of the campaign that brought the customer. Only the first event that asks
	 * gets them.
	 */
	campaign(): Record<string, unknown>;
}

/** The event's name for the analytics service, and the parameters that only this event has. */
type Entry = [name: string, parameters?: Record<string, unknown>];

/**
 * The data is `never` because a function that takes any narrower type is still assignable to one
 * that takes `never`. This lets rows with different data share one type, and it is why the caller
 * has to cast the data before calling a row.
 */
export type Row = (data: never, context: EventContext) => Entry;

interface Goods {
	products: readonly Trackable[];
	/**
	 * Stands in for a record whose own quantity is missing or 0. If this value is itself missing
	 * or 0, the items get no quantity at all, even when the records have one.
	 */
	quantity?: number;
}

interface Listed extends Goods {
	/**
	 * Names the list. In `view_item_list` it also replaces the category of each item.
	 */
	listType: string;
}

interface InStore {
	storeName: string;
}

interface Switched {
	paramName: string;
	/**
	 * Joined with the name as text, so a boolean `false` is sent as the word and isn't dropped.
	 */
	paramValue: string | number | boolean;
}

interface Discount {
	name?: string | number | null;
	value: number | null;
	/** The share of the total price of the goods. */
	percentage: number | null;
}

/**
 * Both objects are required, because `discounted` reads their fields without a check. An event
 * without a coupon or a promotion passes an object whose fields are null.
 */
interface Discounts {
	coupon: Discount;
	promo: Discount;
}

interface Basket extends Discounts, Goods {
	value: number | null;
	giftcards: { values: string };
}

interface Checkout extends Basket {
	/**
	 * Sent unchanged as `checkout_step`. The cart itself reports the fixed step 1 in `view_cart`,
	 * without this field.
	 */
	step: number;
	/**
	 * When this is null, missing or empty, `checkout_option` is left out of the parameters.
	 */
	paymentMethodCode?: string | null;
}

interface Purchase extends Basket {
	transactionId: string;
	affiliation: string;
	tax: number | null;
	shipping: number | null;
	currency: string;
	paymentMethod: string;
	shippingMethod: string;
	/**
	 * Narrows the inherited field: an interface may redeclare a property with a more specific
	 * type, so a purchase still fits wherever a Basket is expected.
	 */
	giftcards: { values: string; quantity: number; total: number };
	fidelity: { value: number | null };
}

/**
 * The table of the analysts: every event of the app by its name in the app. The first
 * argument is the data of the event.
 */
export const events = {
	// First run and home page
	onboarding_page: ({ pageNumber }: { pageNumber: number }) => [
		slugifyKey(`tutorial_${pageNumber}`),
	],
	// The name itself depends on the data: type "push" and label "skip" give the key for
	// "tutorial_push_skip". The section of the event is taken from the part before the first
	// underscore, so the prefix decides it.
	onboarding_action: (data: {
		notificationType: string;
		actionLabel: string;
	}) => [slugifyKey(`tutorial_${data.notificationType}_${data.actionLabel}`)],
	onboarding_native_action: (data: {
		notificationType: string;
		active: boolean;
	}) => [slugifyKey(`tutorial_${data.notificationType}_confirm`)],
	// A row without parameters makes busEvents infer `unknown` for the data and turn it into
	// `never`, so the event is sent without data. The missing second element becomes an empty
	// object in the caller, which leaves the defaults and the section.
	homepage: () => ["homepage"],
	banner_newsletter_subscribe: (data: { newsletterComfort?: boolean }) => [
		"newsletter_ok",
		{ flag_taglie_comode: slugifyValue(data.newsletterComfort) },
	],
	banner_curvy_change: ({ curvy }: { curvy: boolean }) => [
		"homepage_switch_size",
		switchSizes("homepage", curvy),
	],
	banner_categories: ({ categoryName }: { categoryName?: string }) => [
		"homepage_shortcut_categorie",
		action("homepage", "shortcut_categorie", slugifyValue(categoryName)),
	],
	banner_instore_exit_button: ({ storeName }: InStore) => [
		"homepage_store_exit",
		action("homepage", "store_exit", slugifyValue(storeName)),
	],

	// Sign-in and registration
	login_page: () => ["login"],
	login_action: () => ["login_ok"],
	guest_login_action: () => ["guest_ok"],
	password_forgotten_page: () => ["request_password_request"],
	password_forgotten_success: () => ["request_password_ok"],
	signup_page: () => ["registration_form"],
	signup_action: ({ fidelityService }: { fidelityService?: unknown }) => [
		"registration_ok",
		{ fidelity_card_request: slugifyValue(fidelityService) },
	],

	// Product lists, search and filters
	view_item_list: ({ listType, products }: Listed) => [
		"view_item_list",
		{
			item_list_id: slugifyValue(listType),
			item_list_name: slugifyValue(listType),
			items: getItems(products, { index: true, category: listType }),
		},
	],
	category_page: ({ category }: { category: string }) => [
		"category_listing",
		{ screen_name: slugifyValue(category) },
	],
	// The category names the list only. The options pass no category, so the item keeps the one
	// from its own record. The screen becomes the action, and the product's name the label.
	select_category_content: (data: Goods & { category: string }, { screen }) => [
		"select_item",
		{
			...onItem(data, { index: true }, "list_click", slugifyValue(screen)),
			item_list_id: slugifyValue(data.category),
			item_list_name: slugifyValue(data.category),
		},
	],
	// The ignored first parameter gets the type `never` from Row through `satisfies`, so this
	// event is sent without data and the row can still reach the context in second place.
	category_facets: (_, { screen }) => [
		"category_listing_filter",
		action("list_click", slugifyValue(screen), "filter_open"),
	],
	category_facets_apply: ({ filters }: { filters: string }, { screen }) => [
		"category_listing_filter_apply",
		{
			filtri: slugifyValue(filters),
			...action("list_click", slugifyValue(screen), "filter_apply"),
		},
	],
	// The mask runs before the slug, so it sees the text as typed and not with characters already
	// changed. The text is sent twice, as the search term and as the label, and both places need
	// the mask.
	search: ({ text }: { text?: string | null }, { screen }) => [
		"search",
		{
			search_term: slugifyValue(maskSecrets(text)),
			...action(
				"internal_search_engine",
				slugifyValue(screen),
				slugifyValue(maskSecrets(text)),
			),
		},
	],
	view_search_result: ({ listType }: Listed) => [
		"view_search_result",
		{ item_list: slugifyValue(listType) },
	],
	search_result_page: (data: {
		text?: string | null;
		resultNumber: number;
	}) => [
		"search_result_page",
		{
			search_term: slugifyValue(maskSecrets(data.text)),
			search_result_number: slugifyValue(data.resultNumber),
		},
	],
	select_search_content: (data: Goods) => [
		"select_item",
		{
			...onItem(data, { index: true }, "search_click", "search_result"),
			item_list: "search_result",
		},
	],
	// The screen is part of the event's name: screen "search" gives the key for "search_filter".
	// The section follows from that name too, so it changes with the screen.
	search_facets: (_, { screen }) => [
		slugifyKey(`${screen}_filter`),
		action("search_click", "search_result", "filter_open"),
	],
	search_facets_apply: ({ filters }: { filters: string }, { screen }) => [
		slugifyKey(`${screen}_filter_apply`),
		{
			filtri: slugifyValue(filters),
			...action("search_click", "search_result", "filter_apply"),
		},
	],

	// Product page
	product_view: ({ products }: Goods) => ["view_item", oneItem(products)],
	// Reading the campaign empties it in the cache, so a row must call `campaign()` once at most;
	// a second call would return an empty object. Its values are spread last and replace a
	// parameter of the same name.
	product_page: (_, { screen, campaign }) => [
		"product_page",
		{ screen_name: slugifyKey(screen), ...campaign() },
	],
	// ProductEvent in busEvents is defined as the events with the same data as this one. Changing
	// the data type here changes which events belong to that group.
	product_add_to_cart: (data: Goods) => [
		"add_to_cart",
		onListedItem(data, "product_page_action", "cart_add"),
	],
	product_add_to_wishlist: (data: Goods) => [
		"add_to_wishlist",
		onListedItem(data, "product_page_action", "wishlist_add"),
	],
	// Several choices on the product page share the service's name `select_item`; the action, here
	// "size_select", is what tells them apart.
	select_product_size: (data: Goods) => [
		"select_item",
		onListedItem(data, "product_page_action", "size_select"),
	],
	select_product_color: (data: Goods) => [
		"select_item",
		onListedItem(data, "product_page_action", "color_select"),
	],
	stock_notification: (data: Goods) => [
		"select_item",
		onListedItem(data, "product_page_action", "back_in_stock"),
	],
	// Uses the variant without an index, so the item carries no position in a list.
	find_store: (data: Goods) => [
		"select_item",
		onCountedItem(data, "product_page_action", "find_in_store"),
	],
	product_picking: (data: Goods) => [
		"select_item",
		onCountedItem(data, "product_page_action", "size_request"),
	],

	// Stores and the catalogue's menu
	stores_list: () => ["storelocator_list"],
	stores_map: () => ["storelocator_map"],
	store_page: ({ storeName }: InStore, { campaign }) => [
		"storelocator_detail",
		{ nome_store: slugifyValue(storeName), ...campaign() },
	],
	store_directions: ({ storeName }: InStore) => [
		"storelocator_detail_path",
		{
			nome_store: slugifyValue(storeName),
			...action(
				"storelocator",
				slugifyValue(storeName),
				"indicazioni_stradali",
			),
		},
	],
	catalog_page: (_, { campaign }) => ["catalog_menu", campaign()],
	curvy_switch: ({ curvy }: { curvy: boolean }) => [
		"catalog_menu_switch_size",
		switchSizes("catalogo_menu", curvy),
	],
	catalog_banner_click: ({ category }: { category: string }) => [
		"catalog_menu_click",
		{ category_click: slugifyValue(category) },
	],

	// In a store
	scan_page_out_store: () => ["instore_tutorial"],
	scan_tutorial_do_not_show_anymore: (_, { screen }) => [
		"instore_tutorial",
		action("scan_tutorial", "do_not_show", slugifyValue(screen)),
	],
	scan_page_qrcode: () => ["instore_store"],
	scan_page_qrcode_success: ({ storeName }: InStore) => [
		"instore_store_ok",
		{
			scan_store: slugifyValue(storeName),
			...action("scan", "store", slugifyValue(storeName)),
		},
	],
	scan_page_in_store: (data: InStore) => ["scan_product", inStore(data)],
	scan_page_numpad: (data: InStore) => ["scan_product_manual", inStore(data)],
	// Shares its name with the camera's event below. Only the action differs: "prodotto_manuale"
	// for a typed code and "prodotto" for a scanned one.
	scan_page_numpad_success: (data: InStore & { productName: string }) => [
		"scan_product_ok",
		scanned(data, data.productName, "prodotto_manuale"),
	],
	scan_page_camera_success: (data: InStore & { productName: string }) => [
		"scan_product_ok",
		scanned(data, data.productName, "prodotto"),
	],
	// Logged as `view_item`, like `product_view`; the added `pdp_type` is what separates the two.
	mini_product_view: ({ products }: Goods) => [
		"view_item",
		{ ...oneItem(products), pdp_type: "store" },
	],
	// The screen's name comes from the data here and not from the context, so it can differ from
	// the screen that `track` reports as the current one.
	mini_product_page: ({ screenName }: { screenName: string }, context) => [
		"scan_detail_product",
		{ screen_name: slugifyKey(screenName), ...context.campaign() },
	],
	mini_product_picking: (data: Goods) => [
		"select_content",
		onCountedItem(data, "scan_pdp_action", "request_add"),
	],
	mini_product_add_to_wishlist: (data: Goods) => [
		"select_item",
		onCountedItem(data, "scan_pdp_action", "wishlist_add"),
	],
	select_mini_product_size: (data: Goods) => [
		"select_item",
		onCountedItem(data, "scan_pdp_action", "size_select"),
	],
	select_mini_product_color: (data: Goods) => [
		"select_item",
		onCountedItem(data, "scan_pdp_action", "color_select"),
	],
	select_mini_product_detail: (data: Goods) => [
		"select_item",
		onCountedItem(data, "scan_pdp_action", "vai a prodotto"),
	],
	picking_request_page: (data: InStore) => ["scan_list", inStore(data)],
	picking_request_product_add_to_wishlist: (data: Goods) => [
		"select_item",
		onCountedItem(data, "scan_lista", "wishlist_add"),
	],
	picking_request_product_remove: (data: Goods) => [
		"select_item",
		onCountedItem(data, "scan_lista", "request_remove"),
	],
	picking_request_confirm: (data: Goods) => [
		"select_item",
		onCountedItem(data, "scan_lista", "request_confirm"),
	],
	// The status completes the name: "ready" gives "scan_ready". Each new status therefore creates
	// a new event name at the service.
	picking_state_page: (data: InStore & { pickingStatus: string }) => [
		`scan_${slugifyKey(data.pickingStatus)}`,
		inStore(data),
	],
	// Puts the product's code where the other scan events put its name, both in `scan_prodotto`
	// and in the label.
	picking_request_complete: (data: InStore & { sku: string }) => [
		"scan_request_complete",
		scanned(data, data.sku, "request_complete"),
	],

	// Wishlist
	wishlist_tutorial_do_not_show_anymore: (_, { screen }) => [
		"wishlist_tutorial",
		action("wishlist_tutorial", "do_not_show", slugifyValue(screen)),
	],
	wishlist_page: () => ["wishlist"],
	// No category is passed, unlike in `view_item_list`, so the items keep the categories of their
	// records.
	wishlist_products: ({ listType, products }: Listed) => [
		"view_item_list",
		{
			item_list: slugifyValue(listType),
			items: getItems(products, { index: true }),
		},
	],
	/** Misspelt on purpose: the analysts use this name. */
	wishlist_add_to_cart: (data: Goods) => [
		"add_to_cart",
		{
			...onListedItem(data, "wishlist_click", "wishist_cart_add"),
			item_list: "wishlist",
		},
	],
	wishlist_product_click: (data: Goods) => [
		"select_item",
		{
			...onListedItem(data, "wishlist_click", "product_click"),
			item_list: "wishlist",
		},
	],
	wishlist_picking: (data: Goods) => [
		"select_content",
		onListedItem(data, "wishlist_click", "size_request"),
	],

	// Loyalty card, gift card and settings
	fidelity_menu: () => ["fidelity_menu"],
	fidelity_page: (_, { campaign }) => ["fidelity_manage", campaign()],
	fidelity_request_page: (_, { campaign }) => ["fidelity_request", campaign()],
	fidelity_request_page_ok: (_, { campaign }) => [
		"fidelity_request_ok",
		campaign(),
	],
	fidelity_rules: (_, { campaign }) => ["fidelity_rules", campaign()],
	fidelity_faq: (_, { campaign }) => ["fidelity_faq", campaign()],
	giftcard: (_, { campaign }) => ["gift_card_menu", campaign()],
	giftcard_check: () => ["gift_card_verify"],
	giftcard_check_ok: () => ["gift_card_verify_ok"],
	giftcard_buy: () => ["gift_card_buy"],
	giftcard_addtocart: ({ paramValue }: { paramValue: string }) => [
		"gift_card_add_to_cart",
		{
			carta_regalo_valore: slugifyValue(paramValue),
			...action("cart_regalo_click", "cart_add", slugifyValue(paramValue)),
		},
	],
	settings: () => ["setting"],
	// For "country" and "language" the condition is false, and spreading `false` adds nothing, so
	// `cambio_impostazioni` is left out. The action and the label still report the change.
	settings_switch_change: (data: Switched) => [
		"setting_switch_change",
		{
			...(!["country", "language"].includes(data.paramName) && changed(data)),
			...switched("impostazioni_click", data),
		},
	],

	// Cart and checkout
	view_cart: (data: Basket, { campaign }) => [
		"view_cart",
		{
			...campaign(),
			checkout_step: 1,
			items: getItems(data.products, { index: true, quantity: true }),
			value: data.value,
			carta_regalo_valore: data.giftcards.values,
			...discounted(data),
		},
	],
	cart_view: (data: Discounts) => ["cart_view", discounted(data)],
	// With `quantity: true` only the line's own quantity counts: a line with 3 sends 3, and a line
	// with none or 0 sends undefined. The quantity in the event's data isn't read.
	cart_remove: (data: Goods) => [
		"remove_from_cart",
		{
			...onItem(data, { quantity: true }, "cart_click", "cart_remove"),
			item_list: "cart",
		},
	],
	cart_wishlist_add: (data: Goods) => [
		"add_to_wishlist",
		{
			...onItem(data, { quantity: true }, "cart_click", "cart_wishlist_add"),
			item_list: "cart",
		},
	],
	// Each step of the checkout has two events: this one carries the goods with the discounts, and
	// `cart_step1` carries the discounts alone.
	cart_step1_ecommerce: (data: Checkout) => [
		"begin_checkout",
		{ ...checkout(data, { index: true }), ...discounted(data) },
	],
	cart_step1: (data: Discounts) => ["cart_step1", discounted(data)],
	cart_step2_ecommerce: (data: Checkout) => [
		"add_payment_info",
		{ ...checkout(data, { index: true }), ...discounted(data) },
	],
	cart_step2: (data: Discounts) => ["cart_step2", discounted(data)],
	cart_step3_ecommerce: (data: Checkout) => [
		"checkout_progress",
		{ ...checkout(data, { index: true }), ...discounted(data) },
	],
	cart_step3: (data: Discounts) => ["cart_step3", discounted(data)],
	cart_thank_you_page: (
		data: Discounts & { fidelity: { value: number | null } },
	) => [
		"cart_thank_you_page",
		{ ...discounted(data), order_fidelity_discount: data.fidelity.value },
	],
	// Has the same name at the service as `cart_step3_ecommerce`, but sends no discounts, no
	// positions and no share of sizes in stock.
	checkout_progress: (data: Checkout) => [
		"checkout_progress",
		checkout(data, { variant: false }),
	],
	// The payment method is taken out of the data first, so `checkout` finds none and sends no
	// `checkout_option`. The remaining object still fits Checkout because that field is optional.
	cart_step_fast_checkout_begin_checkout: ({
		paymentMethodCode: _,
		...data
	}: Checkout) => [
		"begin_checkout",
		{ ...checkout(data, { variant: false }), ...discounted(data) },
	],
	cart_step_fast_checkout: (data: Discounts) => [
		"cart_step_fast_checkout",
		discounted(data),
	],
	// The coupon's name goes out twice, as `coupon` and, through `discounted`, as
	// `order_coupon_name`. The items have quantities but no positions.
	purchase: (data: Purchase) => [
		"purchase",
		{
			items: getItems(data.products, { quantity: true, variant: false }),
			transaction_id: data.transactionId,
			affiliation: data.affiliation,
			value: data.value,
			tax: data.tax,
			shipping: data.shipping,
			currency: data.currency,
			coupon: data.coupon.name,
			payment_method: data.paymentMethod,
			shipping_method: slugifyValue(data.shippingMethod),
			carta_regalo_valore: data.giftcards.values,
			carta_regalo_quantity: data.giftcards.quantity,
			carta_regalo_price: data.giftcards.total,
			...discounted(data),
			order_fidelity_discount: data.fidelity.value,
		},
	],

	// The customer's account
	myaccount: () => ["myaccount"],
	myaccount_password_change: nameAccountPage,
	myaccount_payment_options: nameAccountPage,
	myaccount_user_privacy: nameAccountPage,
	myaccount_addresses_billing: nameAccountPage,
	myaccount_addresses_shipping: nameAccountPage,
	myaccount_orders: nameAccountPage,
	myaccount_newsletter: nameAccountPage,
	myaccount_profile: nameAccountPage,
	myaccount_switch_change: (data: Switched) => [
		"myaccount_switch_change",
		{ ...changed(data), ...switched("myaccount_click", data) },
	],
	myaccount_newsletter_change: (data: Switched) => [
		"myaccount_newsletter_change",
		{ ...changed(data), ...switched("myaccount_click", data) },
	],
	myaccount_store_add: ({ paramName }: { paramName: string }) => [
		"myaccount_store_add",
		action("myaccount_click", "preferred_store_add", slugifyValue(paramName)),
	],
	myaccount_store_remove: ({ paramName }: { paramName: string }) => [
		"myaccount_store_remove",
		action(
			"myaccount_click",
			"preferred_store_remove",
			slugifyValue(paramName),
		),
	],

	// Content pages, ways through the app, and the rest
	generic_page: (_, { screen, campaign }) => [
		"generic_page",
		{ screen_name: slugifyKey(screen), ...campaign() },
	],
	// The screen replaces each record's category. If the screen is null or empty, `getItems` falls
	// back to the record's own.
	banners_view: ({ products }: Goods, { screen }) => [
		"view_item_list",
		{
			item_list: slugifyValue(screen),
			items: getItems(products, { index: true, category: screen }),
		},
	],
	banner_product_click: (data: Goods, { screen }) => [
		"select_content",
		{
			...onItem(data, { index: true }, "list_click", slugifyValue(screen)),
			item_list: slugifyValue(screen),
		},
	],
	hamburger_menu: (_, { screen }) => [
		"hamburger_menu",
		action("hamburger_menu", "opening", slugifyValue(screen)),
	],
	toolbar_click: ({ tabIconName }: { tabIconName: string }, { screen }) => [
		"toolbar_click",
		action("toolbar", tabIconName, slugifyValue(screen)),
	],
	// `track` compares the key with this exact name to set the lasting user property as well, so a
	// new name here needs the same change there.
	set_environment: () => ["set_environment", { environment: getEnvironment() }],
	// The message is masked before it is slugified, so the mask works on the original text.
	error: ({ message }: { message?: string }, { screen }) => [
		"generic_error",
		{
			tipo_errore: slugifyValue(maskError(message)),
			screen_name: slugifyKey(screen),
		},
	],
} satisfies Record<string, Row>;

export function getEnvironment(): "uat" | "production" {
	return isUatEnv() ? "uat" : "production";
}

/**
 * The keys are present even when a value is undefined, for instance the label of an action without
 * a product.
 */
function action(category: string, done: unknown, label: unknown) {
	return { event_category: category, event_action: done, event_label: label };
}

/**
 * The size range replaces the default `tipo_taglie` in the logged event, so the event reports the
 * range just chosen. The two values match those in `getDefaultParams` and have to stay in step
 * with them.
 */
function switchSizes(category: string, curvy: boolean) {
	const sizes = curvy ? "curvy" : "34-52";
	return { ...action(category, "switch_taglie", sizes), tipo_taglie: sizes };
}

/**
 * Passes no options, so the item has neither quantity nor position but does have its share of
 * sizes in stock. The result is a list on iOS and a single object on Android.
 */
function oneItem(products: readonly Trackable[]) {
	return { items: getSingleItem(getItems(products)) };
}

/** The parameters of an action with a product, whose name is the label. */
function onItem(
	{ products }: Goods,
	options: ItemOptions,
	category: string,
	done: unknown,
) {
	// The full list is kept because the label is read from its first entry, whatever form the
	// platform needs. Without products the label is undefined, and the items are an empty list on
	// iOS or an empty object on Android.
	const items = getItems(products, options);
	return {
		items: getSingleItem(items),
		...action(category, done, items[0]?.item_name),
	};
}

/**
 * With a quantity of 2 in the data, a record without a quantity sends 2 and a record with 3 sends
 * 3.
 */
function onCountedItem(data: Goods, category: string, done: string) {
	return onItem(data, { quantity: data.quantity }, category, done);
}

function onListedItem(data: Goods, category: string, done: string) {
	const options = { index: true, quantity: data.quantity };
	return onItem(data, options, category, done);
}

function inStore({ storeName }: InStore) {
	return { scan_store: slugifyValue(storeName) };
}

/**
 * The product's slug is made once, so the parameter and the label hold the same value. The action
 * is sent exactly as the row gives it.
 */
function scanned(data: InStore, what: string, how: string) {
	const product = slugifyValue(what);
	return {
		...inStore(data),
		scan_prodotto: product,
		...action("scan", how, product),
	};
}

/**
 * Name and value are joined before the slug is made, so "sms" and false are slugified together as
 * "sms:false".
 */
function changed({ paramName, paramValue }: Switched) {
	return { cambio_impostazioni: slugifyValue(`${paramName}:${paramValue}`) };
}

function switched(category: string, { paramName, paramValue }: Switched) {
	return action(category, slugifyValue(paramName), slugifyValue(paramValue));
}

/**
 * Names and amounts are copied as they are, without a slug, and nulls are kept, so the keys are
 * the same with or without a discount.
 */
function discounted({ coupon, promo }: Discounts) {
	return {
		order_coupon_name: coupon.name,
		order_coupon_valore_sconto: coupon.value,
		order_coupon_sconto_percentuale: coupon.percentage,
		promoengine_name: promo.name,
		promoengine_discount_value: promo.value,
		promoengine_discount_percentage: promo.percentage,
	};
}

/**
 * The caller's options are spread after `quantity: true`, so they add to it and could also replace
 * it: `{ variant: false }` gives quantities without the share of sizes in stock. Spreading an
 * empty or null payment code adds nothing.
 */
function checkout(data: Checkout, options: ItemOptions) {
	const { paymentMethodCode } = data;
	return {
		checkout_step: data.step,
		items: getItems(data.products, { quantity: true, ...options }),
		value: data.value,
		carta_regalo_valore: data.giftcards.values,
		...(paymentMethodCode && { checkout_option: paymentMethodCode }),
	};
}

/**
 * The account rows that share this function get their name from the screen and not from their key:
 * screen "orders" gives "myaccount_orders". It has to remain a function declaration, which is
 * hoisted, because the table above refers to it while the module loads.
 */
function nameAccountPage(_: never, { screen }: EventContext): Entry {
	return [`myaccount_${screen}`];
}
