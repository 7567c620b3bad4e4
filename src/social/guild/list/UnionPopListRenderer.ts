import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import { GuildRow } from './GuildRow';

/** The kind of daily event that is the siege of the castle, and the words for those who come during it. */
const [SIEGE, SIEGE_TEXT] = [2, 2619];

/** A guild in short. */
export class UnionPopListRenderer extends skinned(GuildRow, 'UnionPopListRenderSkin') {
    protected override onSqClickHandler(): void {
        if (checkJiaRu()) ncm.err(Lang.getId(SIEGE_TEXT));
        else super.onSqClickHandler();
    }
}

/** Whether the castle is besieged now. */
function checkJiaRu(): boolean {
    const siege = Object.values(cm.dailyActivityTime).find(({ activityType }) => activityType === SIEGE);
    return (
        siege !== undefined && Number(siege.weekday) === gd.serv.curWeekDay && DateUtil.checkDailyState(siege.id) === 1
    );
}
