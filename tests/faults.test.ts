import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { blankAnswer, MODELS } from '#net/messages/catalogue';
import type { Codec } from '#net/messages/codecs';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import type { ModelClass } from '#net/messages/messageModel';
import { OutBuffer } from '#net/messages/OutBuffer';
import { NetManager } from '#net/NetManager';
import { log } from '#platform/log';
import { playGame } from './harness/game';

const game = await playGame();
const own = gd.player.uid;

let seed = 1;
const dice = (sides: number): number => {
    seed = (seed * 48271) % 0x7fffffff;
    return seed % sides;
};

const WORDS = ['', 'constructor', '诸葛亮', '1#2#3', '<font color="red">', '<b>&lt;\n"', '龘'.repeat(300)];
const FILL = {
    vint: () => [dice(5), -1, 0x7fffffff, dice(100)][dice(4)],
    byte: () => dice(5),
    bool: () => dice(2) === 1,
    long: () => [Long.create(0, 0), Long.create(0, 5), own][dice(3)],
    string: () => WORDS[dice(WORDS.length)],
    nothing: () => undefined,
};

/** A record of odd numbers and texts; of its parts that may be absent so many percent are. */
function odd({ shape }: Codec<unknown>, absent: number): unknown {
    if (typeof shape === 'string') return FILL[shape]();
    if ('list' in shape) return Array.from({ length: absent === 100 ? 0 : dice(4) }, () => odd(shape.list, absent));
    if ('opt' in shape) return dice(100) < absent ? null : odd(shape.opt, absent);
    return Object.fromEntries(Object.entries(shape.rec).map(([name, field]) => [name, odd(field, absent)]));
}

/** The login's messages and 8062 lead out of the game. */
const messages = (MODELS as readonly ModelClass[])
    .flatMap(({ def }) => Object.entries(def.in))
    .map(([id, codec]): [number, Codec<unknown>] => [Number(id), codec])
    .filter(([id]) => id >= 2000 && id !== 8062);

function receive(id: number, value: unknown, codec: Codec<unknown>): void {
    const output = new OutBuffer();
    codec.write(output, value);
    NetManager.Instance.handler.received(id, new InBuffer(output.getBuffer()));
    game.screen.frame();
}

/** Back onto the map, as after a message that named another. */
async function comeBack(): Promise<void> {
    gd.player.uid = own;
    if (emIns.firstPlayer) return;
    game.server.world.showMap(game.role);
    for (let turn = 0; turn < 1000 && !emIns.firstPlayer; turn++) {
        game.screen.frame();
        await new Promise(resolve => setImmediate(resolve));
    }
}

const LACKING = ['item', 'skill', 'monster', 'task', 'npc', 'buff'] as const;
const WINDOWS = [UIType.BagPop, UIType.RolePop, UIType.FriendPop];

it.each([
    { tables: 'whole tables', lacking: [] },
    { tables: 'tables that lack what it names', lacking: LACKING },
])('bears every message with odd and absent parts while on the map, with $tables', async ({ lacking }) => {
    js_gameVars.createRoleMsg = blankAnswer(1002);
    for (const name of lacking) for (const key of Object.keys(cm[name])) Reflect.deleteProperty(cm[name], key);
    const errors = new Set<string>();
    const noteErrors = (): void => {
        for (const text of log.lines.splice(0)) if (/^\w*Error: /.test(text)) errors.add(text);
    };
    for (const absent of [100, 0, 30]) {
        for (const [id, codec] of messages) {
            receive(id, odd(codec, absent), codec);
            noteErrors();
            await comeBack();
        }
        for (const type of WINDOWS) {
            uim.show(type);
            game.play(200);
            uim.hide(type);
        }
    }
    noteErrors();
    expect([...errors]).toEqual([]);
    expect(emIns.firstPlayer).toBeDefined();
});
