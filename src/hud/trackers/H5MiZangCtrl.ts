import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { MapModel } from '#net/messages/groups/MapModel';
import { PlayModel } from '#net/messages/groups/PlayModel';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { UIBase } from '#ui/UIBase';

/** The setting that says who may call the guild. */
const CALL = 43450;
const DAY = 86_400;

/** Follows the boss of a hoard. */
export class H5MiZangCtrl extends skinned(UIBase, 'H5HomeMiZangSkin') {
    /** The bounty of its boss. */
    tiaozhanType = 0;
    private stopCount = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => {
            if (gd.union.haveUnion) PlayModel.ins().send48();
            else ncm.err(Lang.get('还未加入行会，请先加入行会再使用！'));
        }, this.btn_help);
    }

    override refr(): void {
        super.refr();
        const { arpgInst, boss, xuanShang, player, map } = gd;
        this.bindSubject(arpgInst, boss, xuanShang, player);
        for (const { showid, type } of Object.values(cm.bossTiaoZhan)) {
            if (Number(showid) !== map.mzBossId) continue;
            this.tiaozhanType = type;
            XuanshangModel.ins().send3(type);
        }
        this.txt_name.text = cm.getMonsterConfig(map.mzBossId)?.name ?? '';
        if (map.mzBossLid) MapModel.ins().send35(map.mzBossLid);
        this.btn_help.visible = Logic.checkCondition(globalText(CALL));
        this.showOwner('');
        this.showLeft();
        this.showReturn();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.hoardBossInView) this.showOwner(data);
        else if (id === Notif.bossOwnershipChanged || id === Notif.bossDropCountsChanged) this.redraw(this.showLeft);
        else if (id === Notif.challengeTypeKnown && this.tiaozhanType) XuanshangModel.ins().send3(this.tiaozhanType);
        else if (id === Notif.bossRespawnTimesChanged) this.redraw(this.showReturn);
    }

    private showOwner(name: string | undefined): void {
        this.txt_info.text = name ? `${name}  ${Lang.get('归属者')}` : Lang.get('当前无归属');
    }

    private showLeft(): void {
        const [group = 0, most = 0] = readNumbers(cm.getMonsterConfig(gd.map.mzBossId)?.group ?? '');
        const left = most - (gd.boss.bossDropCount[group]?.count ?? 0);
        this.txt_tips.visible = group > 0 && left <= 0;
        this.txt_num.visible = group > 0 && left > 0;
        this.txt_num.text = Lang.get('归属次数: {0}次', left);
    }

    private showReturn(): void {
        this.stopCount();
        const write = (text: string, style: number): void => {
            this.txt_time.runs = [{ text, color: getCol(style) }];
        };
        const isBack = (): void => {
            this.txt_info.visible = true;
            write(Lang.get('BOSS已复活'), TextStyle.good);
        };
        const back = gd.xuanShang.mapMonster1Time[gd.map.mzBossId]?.reliveTime ?? 0;
        this.txt_info.visible = false;
        this.stopCount = this.countDown(
            back,
            left => {
                const time = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getLeftTimeStr3(left, 3, false);
                write(`${Lang.get('剩余复活：')}${time}`, TextStyle.bad);
            },
            isBack,
        );
    }
}
