import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Button } from '#kit/Button';
import { TaskState, TaskType } from '../model/taskTypes';
import { isTask, MobileTaskViewItem } from './MobileTaskViewItem';

/** Maps that lead to a boss. */
const MAPS = [109, 110, 111] as const;

/** A task of the desktop's list. Boss tasks have a button that uses a map to the boss. */
export class TaskViewItem extends MobileTaskViewItem {
    private readonly btn_map = new Button();

    protected override toInitUIInfo(): void {
        super.toInitUIInfo();
        this.addChild(Object.assign(this.btn_map, { style: 'bronzeRow', width: 84, right: 6, top: 4 }));
        this.btn_map.label = Lang.get('寻龙图');
        this.btn_map.onTap(() => this.usexunlongtu());
    }

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const { data } = this;
        const isHunt = isTask(data) && data.type === TaskType.BOSSTASK && data.state === TaskState.Accepted;
        this.btn_map.visible = isHunt && cm.item[MAPS[0]] !== undefined;
        this.height = 37 + 24 * Math.max(1, this.arrayc1.length);
    }

    /** Uses the first map that the bag holds, or shows where to get one. */
    usexunlongtu(): void {
        const map = MAPS.find(id => (gd.bag.itemCount[id] ?? 0) > 0);
        if (map) gd.bag.sendReqUseItem(1, map);
        else CommonUtils.quickGetItem(MAPS[0]);
    }
}
