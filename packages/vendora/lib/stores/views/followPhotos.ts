/** Has the dots tell which photo of the strip is in view, until the function that it gives is called. */
export default function followPhotos(
	strip: HTMLElement,
	dots: HTMLElement,
): () => void {
	const photos = [...strip.children];
	const marks = photos.map(() => document.createElement("span"));
	dots.replaceChildren(...marks);
	dots.hidden = photos.length < 2;
	const observer = new IntersectionObserver(
		(changes) => {
			for (const { target, isIntersecting } of changes)
				marks[photos.indexOf(target)]?.classList.toggle(
					"active",
					isIntersecting,
				);
		},
		{ root: strip, threshold: 0.6 },
	);
	for (const photo of photos) observer.observe(photo);
	return () => observer.disconnect();
}
