import { defineConfig } from "vite";

/**
 * One build gives the whole web root in `dist`. The boot page loads the built
 * files by name, so their names stay fixed.
 */
export default defineConfig({
	base: "./",
	publicDir: "www",
	build: {
		outDir: "dist",
		modulePreload: false,
		cssCodeSplit: false,
		assetsInlineLimit: 0,
		reportCompressedSize: false,
		rolldownOptions: {
			input: "app/main.ts",
			output: {
				entryFileNames: "app.js",
				chunkFileNames: "[name].js",
				assetFileNames: "assets/[name][extname]",
				codeSplitting: {
					groups: [
						{
							name: "shared",
							test: /node_modules\/(?!\.vite)|packages\/(?!vendora|shelfora|tidewire)|platform\//,
						},
					],
				},
			},
		},
	},
});
