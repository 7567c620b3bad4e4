import { cm } from '#core/cm';
import { constants } from '#core/constants';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { flipSetting } from '#core/writeSetting';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { SettingSlider } from './SettingSlider';

interface Rule {
    id: number;
    text: string;
}

/** What is done below a share of life or mana. */
const RULES: readonly Rule[] = [
    { id: 1140, text: '生命低于{0}%, 自动使用随机石' },
    { id: 1170, text: '生命低于{0}%, 自动使用回城石' },
    { id: 1187, text: '生命低于{0}%, 使用瞬回药' },
    { id: 1188, text: '魔法低于{0}%, 使用瞬回药' },
];
const POTIONS = [1230, 1231, 1232];
const SHOWN: readonly (readonly [id: number, text: string])[] = [
    [1192, '人名显示'],
    [1149, '数字显血'],
    [1159, '显示称号'],
    [1193, '技能快捷显示'],
    [1151, '数字飘血'],
    [1194, '免shift'],
    [1195, '显示血条'],
    [1131, '怪物显名'],
    [1158, '显示封号'],
    [1172, '屏蔽召唤物'],
    [1196, '屏蔽透明模式'],
    [1171, '高帧率模式'],
    [1197, '残血提示'],
    [1198, '提示职业'],
    [1248, '回收奖励显示'],
    [3029, '刀刀元宝显示'],
    [3030, '刀刀切割显示'],
];

class RuleCell extends skinned(ItemRenderer<Rule>, 'guajiSkinrenderbaohu.list_rules') {
    private share: SettingSlider | null = null;

    protected override dataChanged(): void {
        const { data, check } = this;
        if (!data) return;
        const { id, text } = data;
        check.data = { id, str: '' };
        if (!this.share) {
            this.share = new SettingSlider(this.slider, check.txt, id, value => Lang.get(text, value));
            check.onTap(() => flipSetting(id));
        }
        this.share.show();
    }
}

/** Protection: when to flee and to drink, which potions, and what is shown on the map. */
export class SystemSet_bh extends skinned(UIBase, 'guajiSkinrenderbaohu') {
    override myCreated(): void {
        super.myCreated();
        this.list_rules.itemRenderer = RuleCell;
        for (const list of [this.list_potions, this.list_shown])
            this.hold(list.onItemTap(item => flipSetting((item as { id: number }).id)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.showSettings();
    }

    override update(id: number): void {
        if (id === Notif.settingChanged) this.redraw(this.showSettings);
    }

    private showSettings(): void {
        if (!Object.keys(gd.player.settingDic).length) return;
        this.list_rules.items = RULES;
        this.list_potions.items = POTIONS.map((id, index) => ({
            id,
            str: cm.item[constants.chiyaoItem[index]?.[0] ?? 0]?.[ITEM.name] ?? '',
        }));
        this.list_shown.items = SHOWN.map(([id, text]) => ({ id, str: Lang.get(text) }));
    }
}
