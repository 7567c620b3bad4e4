import type { Page } from 'playwright-core';
import type { gd } from '#core/gd';
import type { emIns, uim } from '#core/late';
import type { baseLayer } from '#core/MainLayer';
import type { stage } from '#platform/stage';
import type { Entity } from '#world/entities/Entity';
import type { GameSceneManager } from '#world/scene/GameSceneManager';
import type { Player as ServerPlayer } from '../../practice/game/field/Player';
import type { Role } from '../../practice/game/Role';
import type { Practice } from '../../practice/main';
import { findText } from './findText';
import { Player, type Screen } from './Player';

declare global {
    interface Window {
        /** What development builds show of the running game. */
        client?: {
            gd: typeof gd;
            uim: typeof uim;
            baseLayer: typeof baseLayer;
            emIns: typeof emIns;
            stage: typeof stage;
            scene: GameSceneManager;
        };
    }
}

/** Where things are on the login screen and on the role screen. */
const [AGREE, START, SUBMIT, PLAY] = [
    [-186, -54],
    [0, -130],
    [330, 548],
    [0, -58],
] as const;
const [ROLES, ENTER, ACCEPTED] = [1002, 1028, 1029];
/** What closes the greetings that a player meets on the map. */
const GREETINGS = ['知道了', '踏上征程'];
/** Sideways first: there the thumb covers nothing. */
const AROUND = [
    [1, 0],
    [-1, 0],
    [0, 1],
    [0, -1],
    [1, 1],
    [-1, 1],
    [1, -1],
    [-1, -1],
] as const;
/** After this time without an answer a person taps again. */
const AGAIN = 4000;
/** Slow machines need their time. */
const PATIENCE = 90_000;
let accounts = 0;

/** Where the middle of a cell lies on the map. */
const middleOf = (column: number, row: number): readonly [x: number, y: number] => [
    (column + 0.5) * 48,
    (row + 0.5) * 32,
];

/** A player's way through the real game: acts by taps alone, and only looks at the page. */
export class Journey {
    private constructor(
        readonly player: Player,
        readonly world: Practice,
        private readonly user: string,
    ) {}

    /** A new account in front of the login screen. */
    static async begin(world: Practice, screen?: Screen, prepare?: (page: Page) => Promise<void>): Promise<Journey> {
        const user = `traveller${++accounts}`;
        const journey = new Journey(
            await Player.open(`http://127.0.0.1:${world.port}/?user=${user}`, screen, prepare),
            world,
            user,
        );
        await journey.player.waitForLogin();
        return journey;
    }

    /** The role, as the server keeps it. */
    get saved(): Role {
        const [role] = this.world.game.saves.account(this.user).roles;
        if (!role) throw new Error('There is no role yet');
        return role;
    }

    /** The player on the server's map; `undefined` while nobody plays the role. */
    get role(): ServerPlayer | undefined {
        return [...this.world.game.players()].find(({ role }) => role === this.saved);
    }

    /** From the login screen to the role screen, and with the proposed role, or the one that is there, towards the game. */
    async chooseRole(isNew = true): Promise<void> {
        const { player } = this;
        const line = player.sockets.length;
        const hears = (id: number): Promise<void> =>
            this.until(() => player.sockets[line]?.received.includes(id) ?? false, `message ${id}`);
        if (isNew) await player.tap(...AGREE); // ticked for whoever was here before
        await player.tap(...START);
        await hears(ROLES);
        await player.settle();
        const [across, down] = isNew ? SUBMIT : PLAY;
        await this.tapUntil(
            () => player.tap(across, down),
            () => player.sockets[line]?.sent.includes(ENTER) ?? false,
            'the role',
        );
        await hears(ACCEPTED);
    }

    /** Until the player stands on the map below the main screen, and has been greeted; answers where it came in. */
    async arrive(): Promise<{ map: number; x: number; y: number }> {
        const isThere = (): Promise<boolean> =>
            this.player.page.evaluate(() => Boolean(window.client?.scene.enabled && window.client.emIns.firstPlayer));
        await this.until(
            async () => this.role !== undefined && (await isThere()) && (await this.find('背包')) !== null,
            'the map',
        );
        const { map, x, y } = this.saved; // a tap on a greeting that closes by itself reaches the ground
        const tappedAt: Record<string, number> = {}; // a second tap would fall through to the ground
        await this.until(async () => {
            for (const text of GREETINGS) {
                const button = await this.find(text);
                if (!button) continue;
                if (Date.now() - (tappedAt[text] ?? 0) > AGAIN) {
                    tappedAt[text] = Date.now();
                    await this.player.tapAt(button.x, button.y);
                }
                return false;
            }
            return !(await this.player.page.evaluate(() => window.client?.gd.player.waitToStart));
        }, 'the end of the greetings');
        return { map, x, y };
    }

    until(isSo: () => boolean | Promise<boolean>, what: string): Promise<void> {
        return this.player.until(isSo, what, PATIENCE);
    }

    /** Taps the ground two cells away, where nobody stands or is seen; false: there is no such place now. */
    async tapGround(): Promise<boolean> {
        const { role } = this;
        if (!role) throw new Error('The player is not in the game');
        const field = this.world.game.world.fieldOf(role);
        const taken = new Set([...field.players.values()].map(({ x, y }) => `${x},${y}`));
        const isFree = (x: number, y: number): boolean => field.isFree(x, y) && !taken.has(`${x},${y}`);
        for (const [x, y] of AROUND) {
            if (![1, 2].every(far => isFree(role.x + far * x, role.y + far * y))) continue;
            const [column, row] = [role.x + 2 * x, role.y + 2 * y];
            if (await this.isCovered(column, row)) continue;
            await this.tapCell(column, row);
            return true;
        }
        return false;
    }

    /** Taps the middle of a cell of the map. */
    async tapCell(column: number, row: number): Promise<void> {
        const place = await this.player.page.evaluate(
            ([x, y]) => {
                if (!window.client) throw new Error('The game does not run');
                const { scene, stage } = window.client;
                const { scrollX, scrollY, curscale } = scene;
                return stage.toPage({ x: (x + scrollX) * curscale, y: (y + scrollY) * curscale });
            },
            middleOf(column, row),
        );
        await this.player.tapAt(place.x, place.y);
    }

    /** Whether a tap on the middle of a cell would be one on somebody: figures are taller than their cells. */
    private isCovered(column: number, row: number): Promise<boolean> {
        return this.player.page.evaluate(
            ([x, y]) => {
                const { emIns } = window.client ?? {};
                const figures = Object.values(emIns?.getAllEntity() ?? {}) as Entity[];
                return figures.some(figure => figure.uid !== emIns?.firstPlayer?.uid && figure.hitTest(x, y));
            },
            middleOf(column, row),
        );
    }

    /** Where a text stands on the page. */
    find(text: string): ReturnType<typeof findText> {
        return findText(this.player.page, text);
    }

    /** Waits until a text can be read and taps it; again, like anybody, when nothing comes of it. */
    async tapOn(text: string, isDone?: () => boolean | Promise<boolean>): Promise<void> {
        await this.tapUntil(
            async () => {
                const place = await this.find(text);
                if (place) await this.player.tapAt(place.x, place.y);
                return place !== null;
            },
            isDone ?? (() => true),
            text,
        );
    }

    /** `tap` answers whether there was something to tap. */
    async tapUntil(tap: () => Promise<unknown>, isDone: () => boolean | Promise<boolean>, what: string): Promise<void> {
        let next = 0;
        await this.until(async () => {
            if (next > 0 && (await isDone())) return true;
            if (Date.now() > next && (await tap()) !== false) next = Date.now() + AGAIN;
            return false;
        }, `what a tap on ${what} does`);
    }
}
