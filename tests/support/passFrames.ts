/** A busy machine shows its frames late: what needs some waits for them, not for time. */
export async function passFrames(count: number): Promise<void> {
	for (let frame = 0; frame < count; frame++) {
		await new Promise(requestAnimationFrame);
	}
}
