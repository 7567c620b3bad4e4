/*
 * Sets up the trade windows for the gallery by feeding in the messages a server would send. The
 * usual scene has offers from both sides with the other one confirmed; the further ones add the
 * gold window or an invitation.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { type BagItem, bagItem } from '#net/messages/records/BagItem';
import { becomeSmith } from '../../../tests/harness/smith';

const [GOLD, CONFIRMED] = [1, 3];
const OTHER = Long.from(77);

/**
 * Builds items whose lid is their index: 2002, 101110, GOLD get lids 0, 1, 2 and counts 1, 2,
 * 1200.
 */
const things = (...ids: number[]): BagItem[] =>
    ids.map((itemId, at) => ({
        ...(blank(bagItem) as BagItem),
        itemId,
        count: itemId === GOLD ? 1200 : 1 + at,
        lid: Long.from(at),
    }));

export default windowScene('TradePop', {
    usual() {
        becomeSmith({ 101120: 1, 2001: 20, 1001: 30 });
        // This uid must match that of the second 10030 below, or those things wouldn't show as the
        // player's own.
        Object.assign(gd.player, { roleName: '赵子龙', uid: Long.from(5) });
        receive(104004, { uid: OTHER, name: '秦宜禄' });
        receive(10030, { uid: OTHER, itemList: things(2002, 101110, GOLD) });
        receive(10030, { uid: Long.from(5), itemList: things(1001) });
        receive(104007, { uid: OTHER, state: CONFIRMED });
    },
    gold: () => void uim.show(UIType.TradeMoneyAlert),
    invited() {
        // The end lies decades ahead, since the dialog closes itself once the time is up.
        receive(104002, { endTime: 4_000_000_000, uid: OTHER, name: '秦宜禄' });
        uim.show(UIType.TradeInviteDialog);
    },
});
