import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { readNumbers } from '#core/text/lists';
import { Vars } from '#core/Vars';
import { ChatModel } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { Channel } from '../model/channels';

const PAUSES = 43459;
const CAMP = 43194;
const USUAL_PAUSE = 10;
const PLACE = 6309;
const TEST_SERVER = 47382;

/** What developers type; answers whether it was such a command here. */
const COMMANDS = new Map<string, () => boolean>(
    Object.entries({
        '@qv'() {
            const isTest = Vars.serverid === (Number(js_gameVars.testServer) || TEST_SERVER);
            if (isTest) uim.show(UIType.GmPop);
            return isTest;
        },
        '@marblecoat': inDebug(() => {
            js_gameVars.fightError = true;
        }),
        '@wuza': inDebug(() => ncm.err(Lang.get('关闭脏区域渲染'))),
        '@kep': inDebug(() => ncm.err(Lang.get('开启脏区域渲染'))),
    }),
);
const SHOW_GM = '@qv908';

function inDebug(run: () => void): () => boolean {
    return () => {
        if (Vars.debug) run();
        return Vars.debug;
    };
}

const refuse = (reason: string): null => {
    ncm.err(Lang.get(reason));
    return null;
};

/** Whether somebody hears what is said or shown on a channel; if not, the player knows why. */
export function isHeard(channel: number): boolean {
    const { asuramid } = gd.player;
    if (js_gameVars.disableChat) refuse('功能维护中!');
    else if (channel === Channel.alliance && (!asuramid || asuramid.isZero())) refuse('请先加入同盟！');
    else if (channel === Channel.private && !gd.chat.talkToId) refuse('请先选择私聊对象');
    else return true;
    return false;
}

/** The text as it may be said on a channel; `null`: it is not sent, and the player knows why. */
export function checkWords(typed: string, channel: number, isMobile: boolean): string | null {
    if (js_gameVars.disableChat) return refuse('功能维护中!');
    const text = gd.chat.checkMsgSpecialSymbol(typed);
    if (!text.trim()) return refuse('发言内容不能为空');
    if (COMMANDS.get(text)?.()) return null;
    if (isMobile && text === SHOW_GM && Vars.debug) {
        gd.chat.sendNotif(Notif.gmButtonShown);
        return null;
    }
    return isHeard(channel) ? text : null;
}

/** Who hears it, and where: what is said to all goes out to the world. */
function addressOf(channel: number): [to: Long, channel: number] {
    if (channel === Channel.private && gd.chat.talkToId) return [gd.chat.talkToId, channel];
    return [Long.Zero, channel || Channel.world];
}

/** Says a text that has been checked, or shows things of the bag and worn ones. */
export function say(channel: number, text: string, lids: Long[] = [], positions: number[] = []): void {
    const [to, where] = addressOf(channel);
    ChatModel.ins().send3(to, where, text, lids, positions);
}

/** Tells where the player stands. */
export function sharePlace(channel: number): void {
    const [to, where] = addressOf(channel);
    ChatModel.ins().send11(PLACE, where, to);
}

/** How many seconds have to pass between two lines of a channel. */
export const pauseOf = (channel: number): number => readNumbers(globalText(PAUSES))[channel] || USUAL_PAUSE;

/** The seconds until something can be said again; below 1 it can. */
export const pauseLeft = (seconds: number): number => {
    const { lastSendMsgTime } = gd.chat;
    return lastSendMsgTime ? Math.floor((seconds * 1000 + lastSendMsgTime - clock.now) / 1000 + 0.5) : 0;
};

/** Whether the player is on a map that several servers share. */
export const isBetweenServers = (): boolean => cm.map[gd.map.curMapId]?.serverType === 2;

/** Whether the player may talk to his camp. */
export const campTalks = (): boolean => Logic.checkCondition(globalText(CAMP));

/** Keeps what was said, the newest text last and each only once. */
export function remember(text: string): void {
    const { chat } = gd;
    chat.sendMsgHistory = [...chat.sendMsgHistory.filter(said => said !== text), text].slice(-20);
}
