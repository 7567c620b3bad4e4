import { existsSync } from 'node:fs';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { emIns, provide, uim } from '#core/late';
import { js_gameVars } from '#core/settings';
import { GameStateManager } from '#core/start/GameStateManager';
import type { Control } from '#kit/Control';
import { start } from '#main/client';
import { secondScript } from '#main/secondScript';
import { Connection } from '#net/connection/Connection';
import { sendLoginParams } from '#net/connection/loginParams';
import { decodeRequest, type In, isRequest, type OutId } from '#net/messages/catalogue';
import { FrameCutter } from '#net/messages/frames';
import { UserModel } from '#net/messages/groups/UserModel';
import type { InBuffer } from '#net/messages/InBuffer';
import type { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { NetManager } from '#net/NetManager';
import { clock } from '#platform/clock';
import { host } from '#platform/host';
import { loader } from '#platform/loader';
import type { Sockets } from '#platform/socket';
import { registry } from '#world/ai/registry';
import type { Player } from '#world/entities/Player';
import { provideAbove } from '#world/scene/above';
import { GameSceneManager } from '#world/scene/GameSceneManager';
import type { Player as ServerPlayer } from '../../practice/game/field/Player';
import type { GameServer } from '../../practice/game/GameServer';
import type { Role } from '../../practice/game/Role';
import { dice } from '../../practice/game/testing/dice';
import { practiceSockets } from '../../practice/sockets';
import { openScreen, type Screen } from './screen';

const VERSION = '100';
const FRAME = 1000 / 60;
const BEAT = 10;
/** For real ms that the tables may take to load. */
const PATIENCE = 120_000;
/** Of what the world is played with, all of it built and never committed: what tests don't make by themselves. */
const LIST = 'resource/default.res.json';
/** The setting of newcomers who have not been welcomed yet. */
const WELCOME = 1202;

/** A world and the screens of all who play in it: time passes for everybody at once. */
export interface Company {
    readonly server: GameServer;
    readonly screens: Screen[];
}

export type Game = Awaited<ReturnType<typeof openClient>>;

/** Who comes to play. */
export interface Guest {
    user?: string;
    name?: string;
    career?: number;
    /** With the pictures of the sample world, as far as they are built. */
    hasArt?: boolean;
    /** With the second script, which comes with the first tap on one of its windows otherwise. */
    hasWindows?: boolean;
    /** What the role has gone through before it comes. */
    prepare?(role: Role, server: GameServer): void;
}

/** The real client, with a new role on its first map. */
export async function openClient(
    { server, screens }: Company,
    { user = 'tester1', name = '赵子龙', career = 1, hasArt = false, hasWindows = true, prepare }: Guest = {},
) {
    if (!existsSync(LIST))
        throw new Error(`${LIST} is missing: "npm run check -- src/kit/layout.test.ts" builds the sample world`);
    if (hasWindows) await secondScript.load();
    const screen = await openScreen();
    if (!screens.length) clock.every(BEAT, () => server.clock.advanceTo(clock.now));
    screens.push(screen);
    const pass = (ms: number): void => {
        for (const one of screens) one.frame(ms);
    };
    Math.random = dice(11); // what the client leaves to chance
    const sent: [id: OutId, ...fields: unknown[]][] = [];
    const connection = new Connection({}, () => '', listening(practiceSockets(server), sent));
    enterRole(connection, { user, name, career }, pass, () => {
        const role = server.saves.roles().find(one => one.name === name);
        if (!role) return;
        Object.assign(role.settings[WELCOME] ?? {}, { state: false }); // it would cover the screen
        prepare?.(role, server);
    });

    js_gameVars.mobileUI ??= true;
    js_gameVars.cdn_version = VERSION;
    start();
    if (!hasWindows) provide({ loadRest() {} });
    provide({ AudioManager: { playSound() {}, playNormal() {}, stopAllSound() {} } });
    provideAbove({ playSound() {} });
    if (!hasArt) {
        loader.version = { getVirtualUrl: name => (name.includes('/data/') ? name : 'nowhere') };
        Object.assign(host, { dialog: async () => false }); // on without pictures
    }
    NetManager.Instance.adopt(connection);

    const game = {
        screen,
        server,
        gd,
        uim,
        /** What the client has sent since this was last emptied. */
        sent,
        scene: GameSceneManager.Instance,
        get own(): Player {
            return emIns.firstPlayer as Player;
        },
        /** Who is in sight, by id. */
        get people(): Dict<Player> {
            return registry.players();
        },
        /** The player, as the server knows it. */
        get role(): ServerPlayer {
            const player = server.find(gd.player.uid.toNumber());
            if (!player) throw new Error('Nobody is in the game');
            return player;
        },
        /** The server puts the player somewhere, on this map or another. */
        travel(map: number, x: number, y: number): void {
            server.world.moveTo(game.role, map, x, y);
            game.play(500);
        },
        /** Lets so many ms pass, frame by frame; `frame`: how long each takes. */
        play(ms: number, frame = FRAME): void {
            for (const end = clock.now + ms; clock.now < end; ) pass(Math.min(frame, end - clock.now));
        },
        /** Lets time pass without drawing, which takes most of it, but for one picture at the end. */
        playUnseen(ms: number, frame = 50): void {
            for (const { root } of screens) root.visible = false;
            game.play(ms, frame);
            for (const { root } of screens) root.visible = true;
            pass(frame);
        },
        /** Lets time pass until something has come about; answers after how many ms. */
        until(isTrue: () => boolean, most = 20_000): number {
            const begin = clock.now;
            while (!isTrue()) {
                if (clock.now - begin > most) throw new Error(`It did not come about in ${most} ms`);
                pass(FRAME);
            }
            return clock.now - begin;
        },
        /** Taps the middle of a control, and waits for what comes of it. */
        tapOn(control: Control, ms = 500): void {
            const { x, y } = control.toStage(control.width / 2, control.height / 2);
            screen.tap(x, y);
            game.play(ms);
        },
        /** The player buys a product for money, and pays at the operator's. */
        pay(product: number): void {
            const { payments, saves } = server;
            payments.order(game.role, product);
            payments.paid(Object.keys(saves.orders).at(-1) ?? '');
            game.play(500);
        },
        /** Where the middle of a cell of the map is on the screen. */
        at(column: number, row: number): [x: number, y: number] {
            const { scrollX, scrollY, curscale } = game.scene;
            return [((column + 0.5) * 48 + scrollX) * curscale, ((row + 0.5) * 32 + scrollY) * curscale];
        },
    };
    for (const end = performance.now() + PATIENCE; !emIns.firstPlayer && performance.now() < end; ) {
        pass(16);
        await new Promise(resolve => setImmediate(resolve));
    }
    if (!emIns.firstPlayer)
        throw new Error(`No map was entered; the game's state is ${GameStateManager.Instance.curState?.gameState()}`);
    gd.arpgInst.setAutoFight();
    return game;
}

/** What the front does before it hands over the connection: login, a new role, and the server's leave to enter. */
function enterRole(
    connection: Connection,
    { user, name, career }: { user: string; name: string; career: number },
    pass: (ms: number) => void,
    prepare: () => void,
): void {
    const model = UserModel.ins();
    const heard: [id: number, data: unknown][] = [];
    const observer = { update: (id: number, record?: unknown) => heard.push([id, record]) };
    model.addObserver(observer);
    connection.setHandler({
        connected() {},
        disConnect() {},
        connectError() {},
        received: (id: number, body: InBuffer) => wire.received(id, body),
    });
    wire.send = (id, bytes) => connection.sendData(id, new Uint8Array(bytes));
    connection.connect('practice', 1);
    pass(BEAT);
    sendLoginParams({ username: user }, {});
    model.send1(user, 1, 1, 1, '', '127.0.0.1', 0, '', '100', 1, `tok-${user}`);
    pass(100);
    model.send3(name, 1, career);
    pass(100);
    prepare();
    const made = heard.find(([id]) => id === 1018)?.[1] as In<1018> & { uid: Long };
    model.send28(made.uid);
    pass(100);
    model.removeObserver(observer);
}

/** Notes down what passes on its way to the server. */
const listening = (sockets: Sockets, sent: [id: OutId, ...fields: unknown[]][]): Sockets => ({
    open(address, handlers) {
        const socket = sockets.open(address, handlers);
        const frames = new FrameCutter();
        return {
            send(bytes) {
                frames.push(bytes, (id, body) => {
                    if (isRequest(id)) sent.push([id, ...(decodeRequest(id, body) as unknown[])]);
                });
                socket.send(bytes);
            },
            close: () => socket.close(),
        };
    },
});
