/** Takes the first item of each list, then the second of each, until a list has no more. */
export function takeInTurns<Item>(lists: Item[][], limit: number): Item[] {
	const taken: Item[] = [];
	for (let turn = 0; lists.length > 0 && taken.length < limit; turn++) {
		const list = lists[turn % lists.length];
		const item = list?.[Math.floor(turn / lists.length)];
		if (!item) break;
		taken.push(item);
	}
	return taken;
}
