import { Howl, Howler } from 'howler';
import { clock } from './clock';
import { input } from './input';
import { inTime } from './inTime';
import { loader } from './loader';
import { log } from './log';
import { page } from './page';

const MOST_AT_ONCE = 12;
/** The same effect again within this time only makes it louder. */
const ECHO = 60;
/** Music comes after the pictures; how often it looks whether they are there. */
const MUSIC_WAITS = 500;
/** An effect that is loaded later than this comes too late for what it belongs to. */
const TOO_LATE = 500;

interface Voice {
    own: boolean;
    stop(): void;
}

/** Decides which effects are heard in a crowd. */
export class Voices {
    private readonly playing = new Set<Voice>();
    private readonly heard = new Map<string, number>();

    /** Answers whether the effect may play; the player's own takes the place of the oldest other one. */
    admit(key: string, voice: Voice): boolean {
        if (clock.now - (this.heard.get(key) ?? Number.NEGATIVE_INFINITY) < ECHO) return false;
        if (this.playing.size >= MOST_AT_ONCE) {
            const oldest = voice.own && [...this.playing].find(other => !other.own);
            if (!oldest) return false;
            this.playing.delete(oldest);
            oldest.stop();
        }
        this.heard.set(key, clock.now);
        this.playing.add(voice);
        return true;
    }

    ended(voice: Voice): void {
        this.playing.delete(voice);
    }
}

const voices = new Voices();
/** Browsers are silent until the first touch; effects from before it must not all sound at once then. */
let awake = false;
/** Starting the browser's sound holds everything up for a while, so it waits until nothing is being loaded. */
let isUp = !('AudioContext' in globalThis);
let isStarting = false;

async function start(): Promise<void> {
    if (isUp || isStarting) return;
    isStarting = true;
    await loader.quiet();
    Howler.volume(); // starts it
    isUp = true;
}

interface Playing extends Voice {
    /** 0: not loaded yet. */
    id: number;
    turns: number;
    volume: number;
}

/** One sound file, played as an effect or, without end, as music. */
export class SoundItem {
    private howl: Howl | null = null;
    private readonly playing = new Set<Playing>();

    /** `_interrupt`: may start again while it still plays. */
    constructor(
        readonly address: string,
        public _interrupt = true,
    ) {}

    /** Plays it `loops` times, 0: for ever. `own`: the player's own doing, which goes before others' sounds. */
    play(loops = 1, volume = 1, own = false): void {
        const endless = loops === 0;
        if (Howler.noAudio || !page.shown || !((awake && isUp) || endless)) return;
        if (this.playing.size > 0 && (endless || !this._interrupt)) return;
        const turns = endless ? Number.POSITIVE_INFINITY : loops;
        const voice: Playing = { id: 0, turns, volume, own, stop: () => this.end(voice) };
        if (!endless && !voices.admit(this.address, voice)) return;
        this.playing.add(voice);
        if (endless) this.startMusic(voice);
        else this.fetch(voice);
    }

    stop(): void {
        for (const voice of this.playing) this.end(voice);
    }

    changeVol(volume: number): void {
        for (const voice of this.playing) {
            voice.volume = volume;
            if (voice.id) this.howl?.volume(volume, voice.id);
        }
    }

    dispose(): void {
        this.stop();
        this.howl?.unload();
        this.howl = null;
    }

    private startMusic(voice: Playing): void {
        if (!this.playing.has(voice)) return;
        void start();
        if (isUp && (this.howl || !loader.pending)) this.fetch(voice);
        else clock.after(MUSIC_WAITS, () => this.startMusic(voice));
    }

    private fetch(voice: Playing): void {
        this.howl ??= this.load();
        if (this.howl.state() === 'loaded') return this.start(voice);
        this.howl.once('load', () => this.start(voice));
        if (voice.turns !== Number.POSITIVE_INFINITY) clock.after(TOO_LATE, () => voice.id || this.end(voice));
    }

    private load(): Howl {
        return openSound(this.address, id => {
            for (const voice of this.playing) {
                if (voice.id !== id || voice.turns === Number.POSITIVE_INFINITY) continue;
                if (--voice.turns > 0) this.howl?.play(id);
                else this.end(voice);
            }
        });
    }

    private start(voice: Playing): void {
        if (!this.howl || !this.playing.has(voice)) return;
        voice.id = this.howl.play();
        this.howl.volume(voice.volume, voice.id);
        this.howl.loop(voice.turns === Number.POSITIVE_INFINITY, voice.id);
    }

    private end(voice: Playing): void {
        if (!this.playing.delete(voice)) return;
        voices.ended(voice);
        if (voice.id) this.howl?.stop(voice.id);
    }
}

/** Sound -> where it was loaded from. The front and the game name versions differently; so the browser knows it again. */
const sources = new Map<string, string>();

function openSound(address: string, onend?: (id: number) => void): Howl {
    const format = address.slice(address.lastIndexOf('.') + 1);
    const onloaderror = (): void => log.once(`sound ${address}`, `Could not load ${address}`);
    const source = sources.get(address) ?? loader.version.getVirtualUrl(address);
    sources.set(address, source);
    return new Howl({ src: [source], format, onend, onloaderror });
}

const preloaded = new Map<string, Howl>();
loader.keep(['sound'], {
    async load(name, { url }) {
        if (Howler.noAudio || preloaded.has(name)) return true;
        const howl = openSound(url); // the library shares the decoded file with every item of this address
        preloaded.set(name, howl);
        const loaded = new Promise<boolean>(resolve => {
            howl.once('load', () => resolve(true));
            howl.once('loaderror', () => resolve(false));
        });
        return inTime(loaded).catch(() => false);
    },
    release(name) {
        preloaded.get(name)?.unload();
        preloaded.delete(name);
    },
});

/** Calls and pulled-out earphones put the sound of iPhones to sleep; the library goes on taking it for running. */
function wake(): void {
    const { ctx, state } = Howler as typeof Howler & { state?: string };
    if (state === 'running' && ctx.state !== 'running') ctx.resume().catch(() => {}); // the call may still go on
}

input.on('end', () => {
    awake = true;
    void start();
    wake();
});
page.onShown(shown => Howler.mute(!shown));
