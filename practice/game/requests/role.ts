import { handlers } from '../handlers';
import { look } from '../role/look';
import { rules } from '../rules';
import { hitPoints } from '../World';
import { sendKeys } from '../welcome';

/** A switch or a number that a request leaves as it is. */
const [SAME_SWITCH, SAME_NUMBER] = [2, -1];

/** Settings, keys, healing, and looking at others. */
export const roleRequests = handlers({
    8023({ player }, id, state, state1, value, value2) {
        if (!player) return;
        const before = player.role.settings[id] ?? { state: false, state1: false, value: 0, value2: 0 };
        const setting = {
            state: state === SAME_SWITCH ? before.state : state === 1,
            state1: state1 === SAME_SWITCH ? before.state1 : state1 === 1,
            value: value === SAME_NUMBER ? before.value : value,
            value2: value2 === SAME_NUMBER ? before.value2 : value2,
        };
        player.role.settings[id] = setting;
        player.session.send(8024, { id, ...setting });
    },
    8031({ player }, index, type, param) {
        if (!player) return;
        if (type) player.role.keys[index] = { type, param };
        else delete player.role.keys[index];
        sendKeys(player.session, player);
    },
    110001({ server, player }) {
        player?.session.send(110003, secondsLeft(server.clock.now, player.healedAt));
    },
    110002({ server, player }, choice) {
        if (!player || player.hp <= 0) return;
        const { now } = server.clock;
        const isFree = !secondsLeft(now, player.healedAt);
        if (isFree || (choice === PAID_CURE && server.charge(player, rules.cure.money, rules.cure.price))) {
            if (isFree) player.healedAt = now;
            player.hp = player.maxHp;
            player.role.mp = player.maxMp;
            server.world.tell(server.world.fieldOf(player), player, 69004, hitPoints(player));
        }
        player.session.send(110003, secondsLeft(now, player.healedAt));
    },
    6006({ server, player }, roleId) {
        const other = server.roleOf(roleId.toNumber());
        if (!player) return;
        if (other) player.session.send(6007, look(server, other));
        else player.session.refuse('没有找到该玩家');
    },
});

/** The healer does it at once, for money. */
const PAID_CURE = 1;

const secondsLeft = (now: number, healedAt: number): number =>
    Math.max(0, Math.ceil((healedAt + rules.healPause - now) / 1000));
