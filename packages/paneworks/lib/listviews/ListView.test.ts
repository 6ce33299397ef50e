/*
 * Runs a list in a real browser and judges it by what is visible: `read` asks the document for the
 * element at points along a line, so a gap, a stale row or a wrong order turns up as a wrong text.
 * `show` puts a list into a box and notes it in `lists`, which are destroyed after each test.
 * `Rows` takes the sizes from the items and leaves the latest `done` in `finish`, so that a test
 * decides when a selection, load or refresh ends. After a change a test waits with `frame` or a
 * poll, unless the list has to react at once.
 */
import "../../styles/index.css";
import { Collection, Model } from "modelbase";
import { afterEach, expect, test, vi } from "vitest";
import { cdp, userEvent } from "vitest/browser";
import BaseView from "../BaseView";
import ListItemView from "./ListItemView";
import ListView, {
	type ListRowOptions,
	type ListSelection,
	type ListViewOptions,
} from "./ListView";

const WIDTH = 360;
const HEIGHT = 600;

/** The elements that a list can show. */
const SHOWN = ".ui-list-item, .ui-list-group, .listview-empty, .top";

/**
 * A row writes `String(model)` as its text, so the id is what `read` finds on the screen.
 */
class Item extends Model {
	override toString = () => `${this.id}`;
}

class Row extends ListItemView<Item> {
	/**
	 * Static, so it counts the calls for the rows of all lists. A test has to reset it or compare
	 * it with an earlier value.
	 */
	static renders = 0;
	static heard: string[] = [];

	/**
	 * `render` stops the earlier listener before it calls this, so an event adds an id once for
	 * each row that shows the item at that time. A row without an item follows nothing.
	 */
	override onShowModel(item?: Item): void {
		if (item) this.follow(item, "wish", () => Row.heard.push(`${item}`));
	}

	override render(): this {
		Row.renders++;
		return super.render();
	}
}

class Rows extends ListView<Row> {
	readonly selected: string[] = [];
	/** Calls `done` of the last selection, load or refresh. */
	finish: (ok?: boolean) => void = () => {};
	readonly loads = vi.fn();
	readonly refreshes = vi.fn();

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<Row>,
	): Row {
		return new Row(options);
	}

	override getListItemSizeAtIndexWithOptions(
		_index: number,
		{ model }: { model: Item },
	): number {
		return model.get("size");
	}

	override onSelectItem({ view }: ListSelection<Row>, done: () => void): void {
		// The text is taken now, because the row can show another item later.
		this.selected.push(String(view.model));
		// `done` isn't called here. Until a test calls `finish`, the list takes no other
		// selection.
		this.finish = done;
	}

	override onLoadMore(done: () => void): void {
		this.loads();
		this.finish = done;
	}

	override onRefresh(done: (ok?: boolean) => void): void {
		this.refreshes();
		this.finish = done;
	}
}

const lists: Rows[] = [];

afterEach(async () => {
	// A failed test can have left a finger on the screen.
	await touch("touchEnd").catch(() => {});
	// `splice` empties the array while it hands out the lists, so the next test begins with none.
	// A test can have destroyed its list already, so `destroy` has to bear a second call.
	for (const list of lists.splice(0)) list.destroy();
	document.body.replaceChildren();
});

/** Items of two sizes. Each kind has seven of them. */
function make(count: number): Item[] {
	// Six items take 3 × 60 + 3 × 100 = 480 pixels in one column. Item 24 therefore begins at 4 ×
	// 480 = 1920, and sixty items are 4800 pixels long. The scroll positions in the tests follow
	// from this. Ids begin at 0 in each call, so two calls give different objects with equal ids.
	return Array.from(
		{ length: count },
		(_, index) =>
			new Item({
				id: index,
				size: index % 6 < 3 ? 60 : 100,
				kind: `Kind ${Math.floor(index / 7)}`,
			}),
	);
}

async function show(
	items: Item[] | Collection,
	options: Partial<ListViewOptions> = {},
	style: Partial<CSSStyleDeclaration> = {},
): Promise<Rows> {
	// A collection is used as it is, so that a test can set its fetch state before the list sees
	// it.
	const collection = Array.isArray(items) ? new Collection(items) : items;
	const list = new Rows({ ...options, collection });
	lists.push(list);
	const box = document.createElement("div");
	box.append(list.render().el);
	// The box has its style before it enters the document. `style` is spread last and so replaces
	// the usual size.
	place(list, { width: `${WIDTH}px`, height: `${HEIGHT}px`, ...style });
	document.body.append(box);
	await expect.poll(() => list.rendered).toBe(true);
	return list;
}

/** Styles the box around the list. */
function place(list: ListView, style: Partial<CSSStyleDeclaration>): void {
	Object.assign(list.el.parentElement?.style ?? {}, style);
}

/** Waits until the next frame is complete and about to be painted. */
async function frame(): Promise<void> {
	await new Promise(requestAnimationFrame);
	await new Promise<void>((resolve) => {
		// The code after the first `await` still runs before the layout of that frame. A new
		// observer then reports its element once, after the layout and before the paint, when the
		// work of the frame's callbacks can be read.
		const observer = new ResizeObserver(() => {
			observer.disconnect();
			resolve();
		});
		observer.observe(document.body);
	});
}

async function scroll(list: ListView, position: number): Promise<void> {
	// The browser limits the position to the scrollable range, so a test can pass 9999 to reach
	// the end.
	list.el[list.isVertical() ? "scrollTop" : "scrollLeft"] = position;
	await frame();
}

/** The texts along a line through the list, with "" for a gap. */
function read(list: ListView, across = 5): string[] {
	const { clientWidth, clientHeight } = list.el;
	const { x, y } = list.el.getBoundingClientRect();
	const isVertical = list.isVertical();
	const texts: string[] = [];
	// The points are 8 pixels apart. A row of 60 pixels is hit several times, but a gap of less
	// than 8 pixels can slip through.
	for (
		let along = 1;
		along < (isVertical ? clientHeight : clientWidth);
		along += 8
	) {
		const point = isVertical
			? [x + across, y + along]
			: [x + along, y + across];
		const [left = 0, top = 0] = point;
		const text =
			document.elementFromPoint(left, top)?.closest(SHOWN)?.textContent ?? "";
		// Neighbouring points with the same text count once. This works because the ids differ
		// from row to row. Rows that are cut off at an edge are included.
		if (text !== texts.at(-1)) texts.push(text);
	}
	return texts;
}

/** Moves a real finger, from which the browser makes taps and scrolls. */
async function touch(
	type: "touchStart" | "touchMove" | "touchEnd",
	...points: number[][]
): Promise<void> {
	// The protocol counts from the corner of the outer page, while the test runs in a frame that
	// can be scaled. If 360 inner pixels take 180 on the page, the scale is 0.5, and x = 50
	// becomes `page.x` + 25.
	const page = window.frameElement?.getBoundingClientRect() ?? new DOMRect();
	const scale = page.width / innerWidth;
	// The position in the arguments is the id of the finger, so a finger must keep its place from
	// call to call.
	const touchPoints = points.map(([x = 0, y = 0], id) => ({
		id,
		x: page.x + x * scale,
		y: page.y + y * scale,
	}));
	await cdp().send("Input.dispatchTouchEvent", { type, touchPoints });
}

async function tap(x: number, y: number): Promise<void> {
	await touch("touchStart", [x, y]);
	await touch("touchEnd");
}

class Top extends BaseView {
	override addClass() {
		return "top";
	}
	override onRender(): void {
		// Larger than the box of 360 × 600 in both directions, so that at first the header alone
		// fills the list, whether it is upright or a strip.
		this.el.style.cssText = "min-width: 500px; min-height: 700px";
		this.el.textContent = "Top";
	}
}

// The numbers at the end of each case are the columns to read. Each gets its own line of points.
test.each<[string, Partial<ListViewOptions>, number[]]>([
	["one under the other", {}, [0]],
	["side by side", { itemsPerRow: 3 }, [0, 1, 2]],
	["in groups", { groupBy: "kind" }, [0]],
	["with no element to spare", { placeholders: 9 }, [0]],
	["in a strip", { orientation: "horizontal" }, [0]],
	["in a strip of groups", { orientation: "horizontal", groupBy: "kind" }, [0]],
	["below a tall header", { headerView: new Top() }, [0]],
	[
		"in a strip beside a wide one",
		{ orientation: "horizontal", headerView: new Top() },
		[0],
	],
])(
	"scrolling shows all items %s, without a gap",
	async (_how, options, columns) => {
		// 399 is divisible by 3 and by 7. So the three columns end in the same line, the last text
		// of each can be checked at the end, and the last group is complete.
		const items = make(399);
		const list = await show(items, options);
		// The header gets its place a frame later.
		await frame();
		const end = list.el[list.isVertical() ? "scrollHeight" : "scrollWidth"];
		// These jumps are so long that hardly any row of the old place can be used at the new one.
		// The steps of 90 pixels below are a slow scroll, in which most rows stay.
		const flung = [end, end / 2, end / 2 - 50, end / 3, end / 3 + 500, 0];
		// The steps go from 0 to 1710. They are spread into the list of positions before `reverse`
		// turns the array round in place, so the way back follows the way there.
		const dragged = Array.from({ length: 20 }, (_, step) => step * 90);
		for (const position of [
			0,
			...flung,
			...dragged,
			...dragged.reverse(),
			end,
		]) {
			await scroll(list, position);
			for (const column of columns) {
				const all = listAll(items, options, column);
				const seen = read(list, 5 + (column * WIDTH) / columns.length);
				// The first visible text tells where to begin in the full list, and the rest must
				// follow one for one. A gap is "" in `seen`, which the full list doesn't contain.
				const from = all.indexOf(seen[0] ?? "");
				expect(seen, `at ${position}`).toEqual(
					all.slice(from, from + seen.length),
				);
				if (position === 0) expect(from).toBe(0);
				if (position === end) expect(seen.at(-1)).toBe(all.at(-1));
			}
		}
	},
);

function listAll(
	items: Item[],
	{ groupBy, itemsPerRow = 1, headerView }: Partial<ListViewOptions>,
	column: number,
): string[] {
	const texts = items.flatMap((item, index) => {
		if (index % itemsPerRow !== column) return [];
		// `make` begins a new kind at every seventh item, so a header comes before the items 0, 7,
		// 14 and so on.
		const startsGroup = groupBy && index % 7 === 0;
		return startsGroup ? [item.get("kind"), `${item}`] : [`${item}`];
	});
	return headerView ? ["Top", ...texts] : texts;
}

// The last value holds the first two texts after the change. Ten items in front bring 14 to the
// top although the finger was on 24, so the list doesn't follow the row. Nine reversed items begin
// with item 8, whose kind is floor(8 / 7) = 1. After the message for an empty list comes "", the
// bare rest of the box.
test.each<[string, (collection: Collection) => void, string[]]>([
	[
		"gets items",
		(collection) => collection.add(make(70).slice(60), { at: 0 }),
		["14", "15"],
	],
	[
		"loses items",
		(collection) => collection.remove(collection.models.slice(0, 2)),
		["25", "26"],
	],
	["is sorted", sortBackwards, ["36", "35"]],
	[
		"is replaced",
		(collection) => collection.reset(make(9).reverse()),
		["Kind 1", "8"],
	],
	["is emptied", (collection) => collection.reset(), ["Nothing here", ""]],
])(
	"a list that %s while a finger is down shows it in one frame, and marks no row",
	async (_what, change, seen) => {
		const list = await show(make(60), {
			emptyText: "Nothing here",
			groupBy: "kind",
		});
		await scroll(list, 2000);
		await touch("touchStart", [50, 50]);
		await expect.poll(() => marked(list)).toEqual(["24"]);
		const frames = [read(list)];
		change(list.getCollection() as Collection);
		await expect
			.poll(async () => {
				await frame();
				// Each attempt of the poll adds one reading, so a mixture of old and new rows that
				// was seen on the way is still there for the check below.
				frames.push(read(list));
				return frames.at(-1)?.slice(0, 2);
			})
			.toEqual(seen);
		expect(marked(list)).toEqual([]);
		// Each frame shows either the old or the new items.
		for (const texts of frames) {
			expect([frames[0], frames.at(-1)]).toContainEqual(texts);
		}
		await touch("touchEnd");
	},
);

function sortBackwards(collection: Collection): void {
	collection.comparator = (item: Model) => -Number(item.id);
	collection.sort();
}

function marked(list: ListView): string[] {
	return [...list.el.querySelectorAll(".touch-active")].map(
		({ textContent }) => textContent,
	);
}

test.each<[string, number[], number]>([
	["pulled far enough", [20, 60, 130], 1],
	["not pulled far enough", [20, 60, 110], 0],
	["pulled and pushed back", [20, 60, 140, 125, 60], 0],
	["pulled after a scroll", [-20, -100, 0, 130], 1],
])(
	"a list refreshes only when it is pulled far enough: %s",
	async (_how, travels, refreshes) => {
		const list = await show(make(60), {
			pullToRefresh: true,
			pullToRefreshWithOverscroll: true,
		});
		await touch("touchStart", [50, 200]);
		// The travels count from the start of the touch and not from the step before. With 140,
		// 125, 60 the finger goes back up, and the list must forget the pull.
		for (const travel of travels) {
			await touch("touchMove", [50, 200 + travel]);
			await frame();
		}
		await touch("touchEnd");
		expect(list.refreshes).toHaveBeenCalledTimes(refreshes);
	},
);

test("a list that the web view pulls makes room for the indicator while it refreshes", async () => {
	const list = await show(make(60), { pullToRefresh: true });
	// Setting `y` takes the place of a pull by the web view, and the end of the tap lets the list
	// decide. Exactly 120 is not enough, but 121 is.
	list.y = 120;
	await tap(50, 30);
	expect(list.refreshes).not.toHaveBeenCalled();
	// The tap can have selected a row. `done` frees the list for the next selection, and the
	// record is emptied for the check below.
	list.finish();
	list.selected.length = 0;

	list.y = 121;
	await tap(50, 30);
	// The gap in front of item 0 is the room for the indicator. A tap during the refresh must
	// neither select a row nor start a second refresh.
	await expect.poll(() => read(list).slice(0, 2)).toEqual(["", "0"]);
	await tap(50, 90);
	expect(list.refreshes).toHaveBeenCalledTimes(1);
	expect(list.selected).toEqual([]);
	list.y = 0;
	list.finish();
	await expect.poll(() => read(list)[0]).toBe("0");
	// With the room gone, item 1 lies from 60 to 120 pixels, under the tap.
	await tap(50, 90);
	expect(list.selected).toEqual(["1"]);
});

test.each<[string, Partial<CSSStyleDeclaration>, Partial<CSSStyleDeclaration>]>(
	[
		["in a hidden tab", { display: "none" }, { display: "block" }],
		["upright", { width: "200px" }, { width: "360px" }],
	],
)(
	"a list that was built %s is complete afterwards",
	async (_where, before, after) => {
		const list = await show(make(60), { itemsPerRow: 3 }, before);
		place(list, after);
		// At 185 pixels the line runs through the middle column, which has every third item from 1
		// on. The lines are 60 and 100 pixels high in turn, so the eighth begins at 540 and is the
		// last that is visible.
		const texts = ["1", "4", "7", "10", "13", "16", "19", "22"];
		await expect.poll(() => read(list, 185)).toEqual(texts);
	},
);

test("a list whose tab is closed while it scrolls has its rows when the tab opens again", async () => {
	const list = await show(make(60));
	list.el.scrollTop = 1920;
	// The box disappears before the next frame, so the list loses its size before the scroll event
	// of the new position can reach it.
	place(list, { display: "none" });
	await frame();
	place(list, { display: "block" });
	await frame();
	expect(read(list)[0]).toBe("24");
});

test("a list that is shown again without a change updates no row", async () => {
	const list = await show(make(60));
	await scroll(list, 1920);
	await expect.poll(() => list.travel).toBe(0);
	// Rows around the visible ones are still created, one in each frame.
	await expect.poll(() => list.items.every(({ view }) => view)).toBe(true);
	// The spy begins when the list is at rest. Otherwise the updates from the first display and
	// the scroll would count too.
	const update = vi.spyOn(list, "updateContent");
	for (const display of ["none", "block"]) {
		place(list, { display });
		await frame();
	}
	expect(update).not.toHaveBeenCalled();
});

test("a row gets the height of a larger item that is added beside it", async () => {
	const items = make(4);
	const list = await show(items.slice(0, 3), { itemsPerRow: 2 });
	list.getCollection()?.add(items.slice(3));
	// Item 2 was alone in its line with 60 pixels. Item 3 comes beside it with 100, and the whole
	// line takes the larger height.
	await expect.poll(() => list.getItemAtIndex(2)?.el.offsetHeight).toBe(100);
});

test("when the keyboard closes there are rows behind it", async () => {
	const list = await show(make(60), {}, { height: "200px" });
	await scroll(list, 2000);
	place(list, { height: "600px" });
	await frame();
	// Item 25 covers 1980 to 2040 and item 33 covers 2580 to 2680, so these nine fill the range
	// from 2000 to 2600. The first 200 pixels alone would need only four of them.
	const texts = ["25", "26", "27", "28", "29", "30", "31", "32", "33"];
	expect(read(list)).toEqual(texts);
});

test.each<[string, (list: Rows) => Promise<void>]>([
	["a finger", () => tap(50, 200)],
	[
		"a mouse",
		(list) => userEvent.click(list.el, { position: { x: 50, y: 200 } }),
	],
	[
		"a key",
		async () => {
			for (const key of ["Tab", "ArrowDown", "Enter"])
				await userEvent.keyboard(`{${key}}`);
		},
	],
])("%s selects a row, and another one after `done`", async (_what, pick) => {
	// The header moves the rows down by 100 pixels. Item 0 lies from 100 to 160 and item 1 from
	// 160 to 220, so the tap at 200 hits item 1 and the one at 130 hits item 0.
	const headerView = new BaseView();
	headerView.el.style.height = "100px";
	const list = await show(make(3), { headerView });
	await pick(list);
	await expect.poll(() => list.selected).toEqual(["1"]);
	await tap(50, 130);
	expect(list.selected).toEqual(["1"]);
	list.finish();
	await tap(50, 130);
	await expect.poll(() => list.selected).toEqual(["1", "0"]);
	list.finish();
	// One tap is on the header and the other below the last row, which ends at 280. Neither may
	// select anything.
	for (const y of [50, 400]) await tap(50, y);
	expect(list.selected).toEqual(["1", "0"]);
});

test("Tab stops only at visible rows", async () => {
	const list = await show(make(3));
	const focused: unknown[] = [];
	for (let count = 0; count < 4; count++) {
		await userEvent.tab();
		// The fourth Tab has to leave the list, so no row has the focus and the index is
		// undefined.
		focused.push(list.items.find(({ el }) => el.matches(":focus"))?.index);
	}
	expect(focused).toEqual([0, 1, 2, undefined]);
});

test("a touched row is marked until the list scrolls, or another row is touched", async () => {
	const list = await show(make(60));
	await touch("touchStart", [50, 30]);
	await expect.poll(() => marked(list)).toEqual(["0"]);
	// Ten pixels are too few for a scroll, so the mark stays. The next move, 25 pixels from the
	// start, takes it away.
	await touch("touchMove", [50, 40]);
	await frame();
	expect(marked(list)).toEqual(["0"]);
	await touch("touchMove", [50, 55]);
	await expect.poll(() => marked(list)).toEqual([]);
	await touch("touchEnd");

	await touch("touchStart", [50, 30]);
	// The first finger is still down and has to be named again. The second one lands at 300, on
	// item 4, which covers 280 to 380.
	await touch("touchStart", [50, 30], [50, 300]);
	await expect.poll(() => marked(list)).toEqual(["4"]);
	await touch("touchEnd");
	await expect.poll(() => marked(list)).toEqual([]);
});

test("a tap marks its row once, though the browser raises mouse events after it", async () => {
	const list = await show(make(60));
	const marks = [false];
	const observer = new MutationObserver(() => {
		// Only a change between marked and unmarked is noted, so other class changes in the rows
		// add nothing.
		const isMarked = marked(list).length > 0;
		if (isMarked !== marks.at(-1)) marks.push(isMarked);
	});
	observer.observe(list.rowsBox, { subtree: true, attributeFilter: ["class"] });
	await touch("touchStart", [50, 30]);
	await expect.poll(() => marks).toEqual([false, true]);
	await touch("touchEnd");
	await expect.poll(() => list.selected).toEqual(["0"]);
	// Mouse events come after the touch has ended. These frames leave time for a second mark to
	// appear.
	for (let frames = 0; frames < 5; frames++) await frame();
	expect(marks).toEqual([false, true, false]);
});

test("a page scrolls under a finger that begins on one of its strips", async () => {
	const strip = await show(make(60), { orientation: "horizontal" });
	place(strip, { height: "200px" });
	const page = document.createElement("div");
	page.className = "overflow-scroll";
	page.style.height = `${HEIGHT}px`;
	const rest = document.createElement("div");
	rest.style.height = "2000px";
	// Appending moves the box of the strip out of the body and into the page. The tall element
	// below it gives the page something to scroll.
	page.append(strip.el.parentElement ?? "", rest);
	document.body.append(page);
	await frame();
	await touch("touchStart", [100, 150]);
	for (const y of [140, 120, 90, 50]) {
		await touch("touchMove", [100, y]);
		await frame();
	}
	await touch("touchEnd");
	// The finger travels 100 pixels, but the browser uses up the first few before it takes the
	// touch for a scroll, so the limit is well below that.
	await expect.poll(() => page.scrollTop).toBeGreaterThan(50);
});

test("several lists that scroll at the same time all show their rows", async () => {
	const all = [
		await show(make(99)),
		await show(make(99)),
		await show(make(99)),
	];
	for (const list of all) {
		// `elementFromPoint` finds nothing outside the window, so the lists are made low enough to
		// be visible together. At 4000 the first row is item 50, which covers 3960 to 4020.
		place(list, { height: "200px" });
		list.el.scrollTop = 4000;
	}
	await frame();
	await frame();
	await frame();
	for (const list of all) expect(read(list)).toEqual(["50", "51", "52"]);
});

test("a list loads pages until it is full", async () => {
	const items = make(60);
	const list = await show(items.slice(0, 3), {
		infinite: true,
		distance: 0,
	});
	// Three items are 180 pixels high and six are 480, less than the box of 600, so the list asks
	// again after each page. Nine items are 660 high, and no third request may follow.
	for (const count of [6, 9]) {
		expect(list.loads).toHaveBeenCalledTimes(count / 3 - 1);
		list.getCollection()?.add(items.slice(count - 3, count));
		list.finish();
		await frame();
		await frame();
	}
	expect(read(list).at(-1)).toBe("7");
	expect(list.loads).toHaveBeenCalledTimes(2);
});

test("a new list has its visible rows at once, and creates the others one by one", async () => {
	Row.renders = 0;
	const made: number[] = [];
	const items = make(60);
	// Built without `show`, which waits until the list is rendered. The frames that pass meanwhile
	// would be missing from the count.
	const list = new Rows({ collection: new Collection(items) });
	lists.push(list);
	list.el.style.height = `${HEIGHT}px`;
	document.body.append(list.render().el);
	while (made.length < 5) {
		await frame();
		made.push(Row.renders);
	}
	// Items 0 to 7 are exactly 600 pixels high, so eight rows are rendered at once. Two more
	// follow, one in each frame, and then the count must stand still.
	expect(made).toEqual([8, 9, 10, 10, 10]);
});

test.each<[string, object, boolean[]]>([
	["is being fetched", { fetched: false, fetching: true }, [false, true]],
	["is about to be fetched", { fetched: false }, [false, true]],
	["was fetched", { fetched: true }, [true, true]],
	["came from the app itself", {}, [true, true]],
])(
	"an empty list says so as soon as this is certain: it %s",
	async (_how, state, seen) => {
		// An empty state leaves `fetched` undefined. The list must not treat that like `false`,
		// because nobody will fetch a collection that the app fills itself.
		const collection = Object.assign(new Collection(), state);
		const list = await show(collection, { emptyText: "Nothing here" });
		const says = () => read(list, WIDTH / 2).includes("Nothing here");
		const before = says();
		Object.assign(collection, { fetched: true, fetching: false });
		collection.trigger("sync");
		// No frame passes between "sync" and this reading, so the message must appear while the
		// event is handled.
		expect([before, says()]).toEqual(seen);
	},
);

test("a list whose fetch failed doesn't say that it is empty", async () => {
	const state = { fetched: false, fetching: true };
	const collection = Object.assign(new Collection(), state);
	const list = await show(collection, { emptyText: "Nothing here" });
	collection.fetching = false;
	collection.trigger("error");
	// A list whose collection is never fetched says after a while that it is empty. This second list
	// began to wait later than the first, so the first has had its time as well.
	const unasked = Object.assign(new Collection(), { fetched: false });
	const later = await show(unasked, { emptyText: "Nothing here" });
	const [box] = later.$(".listview-empty");
	await expect.poll(() => box?.hidden).toBe(false);
	list.resizeContainer();
	list.onSync();
	expect(read(list, WIDTH / 2)).not.toContain("Nothing here");
});

test.each<[string, (items: Item[]) => Item[], string]>([
	["the items are the same", (items) => items, "24"],
	["a visible item is gone", (items) => items.toSpliced(25, 1), "24"],
	["the first visible item is gone", (items) => items.toSpliced(24, 1), "25"],
	[
		"there is one more at the end",
		(items) => [...items, ...make(61).slice(60)],
		"24",
	],
	["only the results of a search are left", (items) => items.slice(20), "20"],
	["the order has changed", (items) => items.toReversed(), "59"],
])(
	"after its items were replaced, a list keeps its place or shows its beginning: %s",
	async (_what, change, seen) => {
		const list = await show(make(60));
		await scroll(list, 1920);
		// `make` creates new objects with the same ids, so comparing the objects themselves would
		// find no item again. A list that is cut to a search result or reversed starts from its
		// beginning.
		list.getCollection()?.reset(change(make(60)));
		await frame();
		expect(read(list)[0]).toBe(seen);
	},
);

test("a list that gets another collection keeps its place if the items are the same", async () => {
	const list = await show(make(60));
	await scroll(list, 1920);
	const firstRows = [];
	for (const items of [make(60), make(60).reverse()]) {
		list.setCollection(new Collection(items));
		await frame();
		firstRows.push(read(list)[0]);
	}
	expect(firstRows).toEqual(["24", "59"]);
});

test("a list with new items can load more of them while an earlier request is still running", async () => {
	const list = await show(make(30), { infinite: true, distance: 100 });
	await scroll(list, 1720);
	// The next load overwrites `finish`, so the `done` of the first request is kept here.
	const finishLast = list.finish;
	list.getCollection()?.reset(make(30).reverse());
	await frame();
	await scroll(list, 1720);
	expect(list.loads).toHaveBeenCalledTimes(2);

	// The outdated `done` must not end the second request. If it did, the scroll to 1740 would
	// start a third one too early.
	finishLast();
	await scroll(list, 1740);
	expect(list.loads).toHaveBeenCalledTimes(2);
	list.finish();
	await scroll(list, 1760);
	expect(list.loads).toHaveBeenCalledTimes(3);
});

test("more items are loaded near the end, one request at a time and only if there can be more", async () => {
	const list = await show(make(30), { infinite: true, distance: 100 });
	// Thirty items are 2400 pixels long, so the last position is 1800. With a distance of 100 the
	// limit is 1700: at 1699 nothing loads, at 1701 one request starts, and at 1702 it is still
	// running.
	await scroll(list, 1699);
	expect(list.loads).not.toHaveBeenCalled();
	await scroll(list, 1701);
	await scroll(list, 1702);
	expect(list.loads).toHaveBeenCalledTimes(1);

	list.getCollection()?.add(make(60).slice(30));
	list.finish();
	await frame();
	// The new end is at 4800, far from here. The visible part reaches 2450, within item 30, so the
	// new items are shown without another request.
	await scroll(list, 1850);
	expect(read(list).at(-1)).toBe("30");
	expect(list.loads).toHaveBeenCalledTimes(1);
	list.shouldLoadMore = () => false;
	await scroll(list, 9999);
	expect(list.loads).toHaveBeenCalledTimes(1);
});

test("a list whose last items are removed while they are visible shows its new end without a gap", async () => {
	const list = await show(make(60));
	await scroll(list, 9999);
	const collection = list.getCollection();
	// The list stood at 4200, and only 2400 pixels remain. It has to move back to its new end
	// without an empty frame on the way.
	collection?.remove(collection.models.slice(30));
	const frames: string[][] = [];
	await expect
		.poll(async () => {
			await frame();
			frames.push(read(list));
			return frames.at(-1)?.at(-1);
		})
		.toBe("29");
	for (const texts of frames) expect(texts).not.toContain("");
});

test("a row follows its present item, and no earlier one", async () => {
	const items = make(60);
	const list = await show(items);
	await scroll(list, 2000);
	Row.heard = [];
	for (const item of items) item.trigger("wish");
	// Rows just outside the visible part have a model as well and must hear it. Elements without a
	// view or a model drop out through the empty array.
	const shown = list.items.flatMap(({ view }) => view?.model ?? []).map(String);
	expect(Row.heard.sort()).toEqual(shown.sort());
	list.destroy();
	for (const item of items) item.trigger("wish");
	// The length is unchanged, so no row of the destroyed list has heard the second round.
	expect(Row.heard).toHaveLength(shown.length);
});

test("a destroyed list does nothing more, and its items keep no row in memory", async () => {
	const items = make(60);
	const list = await show(items, { infinite: true });
	// The list is destroyed before the next frame, while the scroll event is still due. Handling
	// it would ask for more items.
	list.el.scrollTop = 9999;
	list.destroy();
	await frame();
	await frame();
	expect(list.loads).not.toHaveBeenCalled();
	const renders = Row.renders;
	// The new size differs from 60 and 100, so every item raises "change". A row that still
	// listened would raise the count.
	for (const item of items) item.set("size", 10);
	list.getCollection()?.reset();
	await frame();
	expect(Row.renders).toBe(renders);
	expect(list.el.isConnected).toBe(false);
});

test("a new direction is raised after a certain distance", async () => {
	const list = await show(make(60));
	const received: string[] = [];
	list.on("change:direction", (direction: number) =>
		received.push(`${direction} at ${-list.y}`),
	);
	// The short turn from 40 to 10 raises nothing. Downwards the event comes at 101 and not at
	// 100. Upwards it comes at 239, which is 61 pixels from the turn at 300, and not at 240.
	for (const position of [40, 10, 50, 100, 101, 300, 290, 240, 239, 0]) {
		await scroll(list, position);
	}
	const { TOP_DOWN, DOWN_TOP } = ListView;
	expect(received).toEqual([`${TOP_DOWN} at 101`, `${DOWN_TOP} at 239`]);
});

test("rows in columns share the width, less their margins", async () => {
	const style = document.createElement("style");
	style.textContent = ".framed { margin: 0 20px }";
	const list = await show(make(4), { itemsPerRow: 2, itemClass: "framed" });
	list.el.append(style);
	const places = list.items.slice(0, 2).map(({ el }) => {
		const { left, right } = el.getBoundingClientRect();
		return [left, right];
	});
	// Each column has 360 / 2 = 180 pixels. A margin of 20 on both sides leaves 20 to 160 in the
	// first and 200 to 340 in the second.
	expect(places).toEqual([
		[20, 160],
		[200, 340],
	]);
});

test("the first row stays in its place when there are more columns", async () => {
	const items = Array.from(
		{ length: 99 },
		(_, id) => new Item({ id, size: 120 }),
	);
	const list = await show(items);
	await scroll(list, 1230);
	list.setItemsPerRow(2);
	await expect
		.poll(() => read(list))
		.toEqual(["10", "12", "14", "16", "18", "20"]);
	// At 1230 item 10 was first, cut off by 30 pixels. In two columns it is in the sixth line,
	// which begins at 5 × 120 = 600, and with the same 30 pixels that gives 630.
	expect(list.el.scrollTop).toBe(630);
});

test("scrolling to the end and back raises both directions", async () => {
	const list = await show(make(60));
	const received: number[] = [];
	list.on("change:direction", (direction: number) => received.push(direction));
	list.scrollBottom(true, 50);
	await expect.poll(() => read(list).at(-1)).toBe("59");
	list.scrollTop();
	await expect.poll(() => read(list)[0]).toBe("0");
	await expect.poll(() => received.at(-1)).toBe(ListView.DOWN_TOP);
	expect(received).toContain(ListView.TOP_DOWN);
	expect(list.el.style.overflowY).toBe("auto");
});

test.each([70, 3000])(
	"a tap selects the row under it right after a scroll of %i pixels",
	async (position) => {
		const list = await show(make(60));
		list.el.scrollTop = position;
		// No frame has passed since the scroll. After 3000 pixels the rows for this place may not
		// be there yet, so the point can hit something other than a row. The click must still
		// select the item that belongs here.
		const row = document.elementFromPoint(5, 5) ?? list.el;
		const point = { clientX: 5, clientY: 5, detail: 1, bubbles: true };
		row.dispatchEvent(new MouseEvent("click", point));
		expect(list.selected).toEqual([read(list)[0]]);
	},
);

test.each([false, true])(
	"no frame has a gap while the list scrolls to its end (animated: %s)",
	async (animated) => {
		const list = await show(make(300));
		const frames: string[][] = [];
		list.scrollBottom(animated);
		while (frames.at(-1)?.at(-1) !== "299") {
			await frame();
			frames.push(read(list));
		}
		// The readings from the way to the end count as much as the last one.
		for (const texts of frames) expect(texts).not.toContain("");
	},
);

test("Tab goes from row to row, also far down the list", async () => {
	const list = await show(make(200));
	list.el.scrollTop = 5000;
	await frame();
	const getIndex = () =>
		list.items.find(({ el }) => el === document.activeElement)?.index ?? -1;
	const first = list.getStartIndex() + 1;
	list.getItemAtIndex(first)?.el.focus();
	const visited = [];
	// 25 rows take about 2000 pixels, more than three times the height of the box, so the list has
	// to scroll and supply rows while the focus moves on. If the focus were lost, the index would
	// be -1 and the difference wrong.
	for (let step = 0; step < 25; step++) {
		await userEvent.tab();
		await frame();
		visited.push(getIndex() - first);
	}
	expect(visited).toEqual(visited.map((_, step) => step + 1));
	await userEvent.tab({ shift: true });
	expect(getIndex() - first).toBe(24);
});

test("after an item was removed by a key, the focus is on the next item, or on the last", async () => {
	vi.spyOn(Row.prototype, "onRender").mockImplementation(function (this: Row) {
		// The buttons are created only in the first render. Later ones change just the title, so a
		// button that has the focus stays in the document.
		this.el.innerHTML ||=
			'<button class="row-button"></button><button class="remove">Remove</button>';
		this.$(".row-button").text(String(this.model));
	});
	const list = await show(make(3));
	const focused = [];
	for (const id of [1, 2]) {
		const collection = list.getCollection();
		list.getItemAtIndex(1)?.el.querySelector<HTMLElement>(".remove")?.focus();
		collection?.remove(String(id));
		// One text for each item that is left, and "" for the space below: three after the first
		// removal and two after the second.
		await expect.poll(() => read(list)).toHaveLength(4 - id);
		focused.push(document.activeElement?.textContent);
	}
	vi.restoreAllMocks();
	expect(focused).toEqual(["2", "0"]);
});

test("a list shows the beginning of new items, though a row further down had the focus", async () => {
	const list = await show(make(11));
	list.el.scrollTop = 200;
	await expect.poll(() => read(list)).toContain("10");
	list.getItemAtIndex(10)?.el.focus();
	// The new items 11 to 19 are 700 pixels high. There is no eleventh row any more, so the last
	// one gets the focus. It lies from 640 to 700, below the visible part, and focusing it must
	// not scroll the list.
	list.getCollection()?.reset(make(20).slice(11));
	await expect.poll(() => document.activeElement?.textContent).toBe("19");
	expect(list.el.scrollTop).toBe(0);
});

test.each([
	["without controls is a button", "Coat", "button", "Coat"],
	[
		"with other buttons is selected by its title",
		'<button class="row-button">Coat</button><button>Buy</button>',
		"listitem",
		"Coat",
	],
])("a row %s", async (_case, markup, role, name) => {
	vi.spyOn(Row.prototype, "onRender").mockImplementation(function (this: Row) {
		this.el.innerHTML = markup;
	});
	const list = await show(make(2));
	vi.restoreAllMocks();
	const row = list.getItemAtIndex(0)?.el;
	expect(row).toHaveRole(role);
	await userEvent.tab();
	expect(document.activeElement).toHaveRole("button");
	expect(document.activeElement).toHaveAccessibleName(name);
	await userEvent.keyboard("{Enter}");
	expect(list.selected).toEqual(["0"]);
	await userEvent.keyboard("{ArrowDown}");
	// `contains` is also true for the element itself, so this holds whether the row or the title
	// inside it has the focus.
	expect(list.getItemAtIndex(1)?.el.contains(document.activeElement)).toBe(
		true,
	);
});
