/**
 * Computes the MD5 digest of a text in its UTF-8 bytes. `md5` has `pad` cut the bytes into blocks
 * of 16 little-endian words, and `mix` stirs one block after another into the same four words of
 * state. The order of the blocks matters, because each one starts from the state that the former
 * left.
 */
const SHIFTS = [
	[7, 12, 17, 22],
	[5, 9, 14, 20],
	[4, 11, 16, 23],
	[6, 10, 15, 21],
] as const;
const SINES = Array.from({ length: 64 }, (_, step) =>
	Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32),
);

/** Gives 32 hexadecimal digits. The digest only tells customers apart; it is no protection. */
export function md5(text: string): string {
	const state = Uint32Array.of(0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476);
	const words = pad(new TextEncoder().encode(text));
	for (let start = 0; start < words.length; start += 16)
		mix(state, words.subarray(start, start + 16));
	const digest = new DataView(new ArrayBuffer(16));
	state.forEach((word, index) => {
		digest.setUint32(index * 4, word, true);
	});
	return Array.from({ length: 16 }, (_, index) =>
		digest.getUint8(index).toString(16).padStart(2, "0"),
	).join("");
}

/** Fills whole blocks of 16 words: the text, a one, zeros, and the length of the text in bits. */
function pad(bytes: Uint8Array): Uint32Array {
	// The 9 extra bytes are the 0x80 marker and the 8 bytes for the length: 55 bytes of text fit
	// in one block, 56 need two.
	const blocks = Math.ceil((bytes.length + 9) / 64);
	const view = new DataView(new ArrayBuffer(blocks * 64));
	new Uint8Array(view.buffer).set(bytes);
	view.setUint8(bytes.length, 0x80);
	view.setUint32(blocks * 64 - 8, bytes.length * 8, true);
	return Uint32Array.from({ length: blocks * 16 }, (_, index) =>
		view.getUint32(index * 4, true),
	);
}

function mix(state: Uint32Array, block: Uint32Array): void {
	let [a = 0, b = 0, c = 0, d = 0] = state;
	for (let step = 0; step < 64; step++) {
		const round = step >> 4;
		const [bits, word] = [
			[(b & c) | (~b & d), step],
			[(d & b) | (~d & c), 5 * step + 1],
			[b ^ c ^ d, 3 * step + 5],
			[c ^ (b | ~d), 7 * step],
		][round] as [number, number];
		const sum = (a + bits + (SINES[step] ?? 0) + (block[word % 16] ?? 0)) | 0;
		const shift = SHIFTS[round]?.[step % 4] ?? 0;
		[a, d, c, b] = [
			d,
			c,
			b,
			(b + ((sum << shift) | (sum >>> (32 - shift)))) | 0,
		];
	}
	// The loop worked on copies, so `state` still holds the values from before this block. The
	// Uint32Array wraps the sums at 32 bits.
	[a, b, c, d].forEach((word, index) => {
		state[index] = (state[index] ?? 0) + word;
	});
}
