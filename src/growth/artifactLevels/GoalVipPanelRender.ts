import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A level among the tabs. */
export interface LevelTab {
    name: string;
    isCurrent: boolean;
    hasDot: boolean;
    choose(): void;
}

/** The tab of a level. */
export class GoalVipPanelRender extends skinned(ItemRendererBase<LevelTab>, 'GoalVipPanelRenderSkin') {
    protected override toInitUIInfo(): void {
        this.onTap(() => this.data?.choose());
    }

    protected override toInitDataBase(): void {
        const { name = '', isCurrent = false, hasDot = false } = this.data ?? {};
        this.txt_name.text = name;
        this.currentState = isCurrent ? 'down' : 'up';
        this.img_red.visible = hasDot;
    }

    /** The page says which one is the current one. */
    protected override selectedChanged(): void {}
}
