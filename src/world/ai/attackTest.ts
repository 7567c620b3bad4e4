import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { clock } from '#platform/clock';
import { log } from '#platform/log';

const MINUTE = 60_000;

/** Counts the player's attacks for one minute, while the switch for it is on. */
export function countTestAttack(): void {
    const { player } = gd;
    if (!player.isTest) return;
    const now = DateUtil.serverNow() + clock.now;
    if (!player.startTime) {
        player.startTime = now;
        log.info(`开始时间${now}`);
    }
    if (now - player.startTime <= MINUTE) {
        player.atkNum++;
        return;
    }
    log.info(`结束时间>>>>>${now}`);
    log.info('1分钟暂停测试');
    log.info(`攻击次数>>>>>>${player.atkNum}`);
    player.isTest = false;
    gd.arpgInst.setAutoFight();
}
