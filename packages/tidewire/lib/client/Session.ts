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
 * Who uses the cloud back end. It is loaded at the first sign-in, since guests never
 * need it, and ends with the run: the commerce sign-in is the one that lasts.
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
