/*
 * Draws a menu entry for a group of tasks: the name from its config row and the red dot from
 * gd.xiakeData.
 */
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/**
 * XiakeView reads `group` from the tapped entry to choose which tasks to list.
 */
export interface TaskGroup {
    cfg: Row<'xiaketaskConfig'>;
    group: number;
}

/** A group of the gathering's tasks. */
export class XiaKeMenuRender extends skinned(ItemRendererBase<TaskGroup>, 'XiakeSkin.list_menu') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        this.txt_name.text = this.data.cfg.groupName;
        this.img_hint.visible = gd.xiakeData.checkRedByGroup(this.data.group);
    }
}
