import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';

export interface RealmInfo {
    title: string;
    tips: string;
    /** Things that can be found there, by "#". */
    things: string;
    /** The teleport that leads there. */
    way: number;
    figure: string;
}

/** A place that is only described: what can be found there, and the way to it. */
export abstract class RealmPage extends skinned(UIBase, 'RealmPageSkin') {
    protected abstract get realm(): RealmInfo;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => travelFrom(this, this.realm.way), this.btn_go);
    }

    override refr(): void {
        super.refr();
        const { title, tips, things, figure } = this.realm;
        Object.assign(this.head_face, { title, figure });
        this.txt_tips.runs = Html.toEle(tips);
        const items = readNumbers(things).flatMap(id => GridFactory.createItemGridVo(id, null, 1));
        this.list_item.items = items;
        this.grp_item.visible = items.length > 0;
    }
}
