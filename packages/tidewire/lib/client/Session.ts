import type { FirebaseApp } from "firebase/app";
import {
	type Auth,
	connectAuthEmulator,
	initializeAuth,
	inMemoryPersistence,
	signInWithCustomToken,
	signOut,
} from "firebase/auth";

/**
 * The sign-in to the live database. It is loaded when somebody signs in, since guests don't need
 * it. It isn't stored: the next start signs in again, with the stored sign-in to the shop.
 */
export class Session {
	#auth: Auth;

	constructor(app: FirebaseApp, address?: string) {
		this.#auth = initializeAuth(app, { persistence: inMemoryPersistence });
		if (address)
			connectAuthEmulator(this.#auth, address, { disableWarnings: true });
	}

	get isSignedIn(): boolean {
		return this.#auth.currentUser !== null;
	}

	async signIn(token: string): Promise<void> {
		await signInWithCustomToken(this.#auth, token);
	}

	signOut(): Promise<void> {
		return signOut(this.#auth);
	}
}
