import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { ACTIVITY, packs, REFUND } from './content';

const TALISMANS = 2;

/** Pack -> the day on which it was bought, and how many parts of its price have come back. */
const boughtOf = kept('gearRefund', (): Record<number, { day: number; paid: number }> => ({}));

const tell = ({ role, session }: Player): void =>
    session.send(4208, { activityId: ACTIVITY, buyList: Object.keys(boughtOf(role)).map(Number) });

export default feature({
    welcome: (_server, player) => tell(player),
    paid(server, player, product) {
        const pack = packs.find(one => one.product === product);
        if (!pack) return;
        boughtOf(player.role)[pack.id] = { day: dayNumber(server.date), paid: 0 };
        tell(player);
    },
    midnight(server) {
        const today = dayNumber(server.date);
        for (const role of server.saves.roles())
            for (const { id, name, yuan } of packs) {
                const bought = boughtOf(role)[id];
                const parts = bought ? Math.min(REFUND.times, today - bought.day) - bought.paid : 0;
                if (!bought || parts <= 0) continue;
                bought.paid += parts; // more than one if the world stood still
                const part = Math.round((yuan * REFUND.rate * REFUND.percent) / 100 / REFUND.times);
                const content = `您购买的${name}今日返还灵符，请查收。`;
                const items = `${TALISMANS}#${part * parts}`;
                server.mails.post(role.uid, { title: '灵符返还', sender: '系统', content, items });
            }
    },
});
