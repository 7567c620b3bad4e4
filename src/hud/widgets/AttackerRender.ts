import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { areStrangers, strangerName } from '#core/logic/strangers';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { MapModel } from '#net/messages/groups/MapModel';
import { removeTweens } from '#platform/tween';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { registry } from '#world/ai/registry';
import type { PlayerObject } from '#world/entities/objects/PlayerObject';

const [PEACE, ALL] = [0, 4];
const HP_WIDTH = 112;
/** Height of a row, and of the skin that it shares with the list of targets. */
const [HEIGHT, DRAWN] = [39, 46];

/** A player who strikes the player; a tap strikes back. */
export class AttackerRender extends skinned(ItemRendererBase<PlayerObject>, 'KillRoleItemSkin2') {
    uid = '';
    private readonly img_danger = new Image('h_hint');

    protected override toInitUIInfo(): void {
        this.height = HEIGHT;
        for (const cover of this.txt_name.children.slice(1)) cover.visible = false; // until a name is too long
        this.killgro.scaleX = this.killgro.scaleY = HEIGHT / DRAWN;
        this.addChild(Object.assign(this.img_danger, { x: 0, y: 0 }));
        this.killgro.onTap(() => this.strikeBack());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.uid = data.uid;
        this.img_tx.source = `killR_wjtx${data.career}`;
        this.txt_name.text = areStrangers() ? strangerName() : data.name;
        this.img_hp.width = HP_WIDTH * Math.max(0, Math.min(1, data.truehp / (data.maxHp || 1)));
        this.img_select.visible = registry.own?._entityTargetId === data.uid;
        this.blink();
    }

    private blink(): void {
        removeTweens(this.img_danger); // the list is drawn each second
        const mark = this.tween(this.img_danger);
        for (const [alpha, ms] of [
            [1, 100],
            [0, 100],
            [1, 100],
            [0, 100],
            [1, 500],
        ] as const)
            mark.to({ alpha }, ms);
        mark.call(() => this.isOnStage || mark.stop()).loop();
    }

    private strikeBack(): void {
        const { arpgInst } = gd;
        if (arpgInst.fightModel === PEACE) MapModel.ins().send29(ALL);
        emIns.selectEntity(this.uid);
        if (arpgInst.autoFightType !== PlayMode.fight) arpgInst.setAutoFight(PlayMode.fight);
        arpgInst.fanjiPlayer = this.data;
        arpgInst.sendNotif(Notif.attackerChosen);
    }
}
