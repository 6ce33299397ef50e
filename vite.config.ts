import { defineConfig } from "vite";
import { OLDEST } from "./config/phones.ts";
import { readDeployment } from "./config/readDeployment.ts";
import { screens } from "./config/screens.ts";

/** The settings file of the deployment that is built for. */
const { DEPLOYMENT = "config/sandbox.json" } = process.env;

/** Libraries that are only loaded when they are needed. Each stays a file of its own. */
const LAZY =
	/\/node_modules\/(?:swiper|@?firebase|idb|algoliasearch|@algolia|search-insights)\/|\/images\/carousels|\/browserMap\//;

/** All texts of a language are in one file, because a start only needs one language. */
const TEXTS = /\/localizations\/(en|es|it)\.ts$/;

function nameTexts(id: string): string | null {
	const language = TEXTS.exec(id)?.[1];
	return language ? `texts-${language}` : null;
}

/** Libraries and our small packages change less often than the shop. */
function isShared(id: string): boolean {
	if (LAZY.test(id)) return false;
	return (
		/rolldown.runtime|vite.preload|\/node_modules\/|\/platform\//.test(id) ||
		/\/packages\/(?!vendora|shelfora|tidewire)/.test(id)
	);
}

/**
 * One build gives the whole web root in `dist`. The boot page loads the built
 * files by name, so their names stay fixed.
 */
export default defineConfig({
	base: "./",
	publicDir: "www",
	css: { postcss: { plugins: [screens] } },
	define: { __DEPLOYMENT__: JSON.stringify(readDeployment(DEPLOYMENT)) },
	build: {
		outDir: "dist",
		target: [`ios${OLDEST.ios}`, `chrome${OLDEST.chrome}`],
		modulePreload: false,
		cssCodeSplit: false,
		assetsInlineLimit: 0,
		reportCompressedSize: false,
		license: { fileName: "licenses.md" },
		rolldownOptions: {
			input: "app/main.ts",
			output: {
				entryFileNames: "app.js",
				chunkFileNames: "[name].js",
				assetFileNames: ({ names }) =>
					names.some((name) => name.endsWith(".css"))
						? "app.css"
						: "assets/[name][extname]",
				codeSplitting: {
					groups: [
						{ name: "shared", test: isShared, tags: ["$initial"], priority: 2 },
						{
							name: "shop",
							test: /\/packages\//,
							tags: ["$initial"],
							priority: 1,
						},
						{ name: nameTexts, debugName: "texts", test: TEXTS },
					],
				},
			},
		},
	},
});
