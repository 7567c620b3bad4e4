import { Long } from '#net/messages/Long';
import { CHANNEL } from '../Chat';
import type { Player } from '../field/Player';
import { Neighbour } from './Neighbour';

const SAYINGS = [
    '有人一起去打黄巾贼吗？',
    '南门外的狼又多起来了。',
    '听说渠帅程远志出现在河东高岗！',
    '收虎骨，价格好商量。',
    '新来的先去找邹校尉报名，别乱跑。',
    '今晚月色不错，客栈喝酒去。',
];
const ANSWERS = ['同去同去！', '哈哈，说得好。', '兄台请了。', '此言有理。', '我先买点药，回头找你。'];
const FRIENDS = 1;
const [EVERY, ANSWERS_AFTER] = [45_000, 2500];

/** Stands in the square, talks to everybody, answers who speaks to it, and likes whoever does so in private. */
export class Chatterer extends Neighbour {
    override heard(speaker: Player, channel: number): void {
        if (channel !== CHANNEL.private && channel !== CHANNEL.near && !this.chance(0.5)) return;
        this.server.clock.after(ANSWERS_AFTER, () => this.say(ANSWERS, channel, speaker.lid));
        if (channel === CHANNEL.private && this.chance(0.5))
            this.player.session.request(100004, FRIENDS, Long.createLongFromNumber(speaker.lid), '');
    }

    protected act(): void {
        this.say(SAYINGS, this.chance(0.5) ? CHANNEL.world : CHANNEL.near, 0);
        this.wait(EVERY * (1 + this.server.random()));
    }

    private say(texts: readonly string[], channel: number, to: number): void {
        const text = texts[Math.floor(texts.length * this.server.random())] ?? '';
        const addressee = channel === CHANNEL.private ? Long.createLongFromNumber(to) : Long.Zero;
        this.player.session.request(6003, addressee, channel, text, [], []);
    }
}
