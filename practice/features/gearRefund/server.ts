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
    newDay(server, player) {
        const bought = boughtOf(player.role);
        for (const { id, name, yuan } of packs) {
            const one = bought[id];
            if (!one || one.paid >= REFUND.times || dayNumber(server.date) - one.day > REFUND.days) continue;
            one.paid++;
            const part = Math.round((yuan * REFUND.rate * REFUND.percent) / 100 / REFUND.times);
            const content = `您购买的${name}今日返还灵符，请查收。`;
            server.mails.send(player, { title: '灵符返还', sender: '系统', content, items: `${TALISMANS}#${part}` });
        }
    },
});
