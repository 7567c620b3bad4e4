import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { mum } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { writeSetting } from '#core/writeSetting';
import { skinned } from '#kit/skins/skinned';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { DragEventData } from '#ui/drag/DragEventData';
import { PcKeyCode } from '#ui/keys/PcKeyCode';
import { normalTips } from '#ui/tips/hoverTips';
import { UIBase } from '#ui/UIBase';
import { fillEmptyKeys } from './fillEmptyKeys';
import { Shortcutkey } from './Shortcutkey';

/** The setting that shows the second column. */
const MORE_KEYS = 1228;
const [IN_COLUMN, PITCH] = [7, 58];
const PLACE = { right: 116, y: 148 };

/** The keys of the mouse's screen: skills and items, used with a click. */
export class HomeUIRightCtrl extends skinned(UIBase, 'HomeUIRightCtrlSkin') {
    /** First column first. */
    KeyArr: Shortcutkey[] = [];

    override myCreated(): void {
        super.myCreated();
        this.updatekeys();
        this.addAutoEventListener(this.onTouch, this.btn_cskill);
        normalTips(this.btn_cskill, '更多快捷键(F1-F7)');
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        GameEventCenter.Instance.addListener(GameEvent.dragReleased, this);
        this.showColumns();
        this.updatekeys();
        fillEmptyKeys(gd.player.handyKeys);
        mum.resiger(this);
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.shortcutKeysChanged) this.redraw(this.updatekeys);
        else if (id === Notif.settingChanged && data === MORE_KEYS) this.showColumns();
        else if (id === Notif.cooldownStarted) this.updatekeycd(data.type, data.param);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        if (id === GameEvent.dragReleased && data instanceof DragEventData) this.take(data);
    }

    override onResize(width: number): void {
        Object.assign(this, { x: width - PLACE.right, y: PLACE.y });
        mum.ressize();
    }

    override closed(): void {
        super.closed();
        GameEventCenter.Instance.removeListener(GameEvent.dragReleased, this);
        mum.destory(this.uiType);
    }

    /** Shows what lies on each key. */
    updatekeys(): void {
        if (!this.KeyArr.length)
            for (const box of [this.skillbox, this.skillbox0])
                for (let i = 0; i < IN_COLUMN; i++) {
                    const key = new Shortcutkey(box).initSize();
                    key.keyName = PcKeyCode.getStrByCode(gd.player.keysindex[this.KeyArr.length] ?? 0);
                    this.KeyArr.push(Object.assign(key, { x: 1 + key.WIDTH / 2, y: PITCH * i + key.HEIGHT / 2 }));
                }
        this.KeyArr.forEach((key, index) => {
            key.setInfo(gd.player.handyKeys[index] ?? { index, type: 0, param: 0 });
        });
    }

    /** A skill has been cast, or an item used. */
    updatekeycd(type: number, id: number): void {
        for (const key of this.KeyArr) {
            if (key.mid === id && key.mtype === type) key.startOwnCD();
            else key.startShareCD();
        }
    }

    private showColumns(): void {
        this.grp_skill0.visible = gd.player.getSetState(MORE_KEYS) === true;
        this.btn_cskill.icon.source = this.grp_skill0.visible ? 'arrow_right' : 'arrow_left';
    }

    /** A skill or an item was let go over a key: it stays there. */
    private take({ targetData: { type, id }, stopP: { x, y } }: DragEventData): void {
        const shown = this.grp_skill0.visible ? this.KeyArr : this.KeyArr.slice(0, IN_COLUMN);
        const index = shown.findIndex(key => key.isAt(x, y));
        if (index >= 0) RoleModel.ins().send31(index, type, id);
    }

    /** Shows the second column, or hides it. */
    private onTouch(): void {
        writeSetting(MORE_KEYS, { state: !this.grp_skill0.visible });
    }
}
