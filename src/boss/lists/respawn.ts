import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';

/** Styles of what is there, and of what the player waits for. */
export const [HERE, AWAY] = [TextStyle.good, TextStyle.bad];
const DAY = 86_400;

interface Counting {
    countDown(endTime: number, tick: (left: number) => void): () => void;
}

const timeText = (seconds: number): string =>
    seconds > DAY ? DateUtil.getLeftTimeStr2(seconds) : DateUtil.getLeftTimeStr3(seconds, 3, false);

/** Counts down until a boss is back, in a label of `owner`; answers what ends that. */
export function showReturn(
    owner: Counting,
    label: Label,
    monsterId: number,
    prefix: string,
    here = 'BOSS已复活',
): () => void {
    return owner.countDown(gd.xuanShang.mapMonster1Time[monsterId]?.reliveTime ?? 0, left => {
        label.text = left > 0 ? Lang.get(prefix) + timeText(left) : Lang.get(here);
        label.color = getCol(left > 0 ? AWAY : HERE);
    });
}
