/** Waits for some frames, however late a busy machine shows them. */
export async function passFrames(count: number): Promise<void> {
	for (let frame = 0; frame < count; frame++) {
		await new Promise(requestAnimationFrame);
	}
}
