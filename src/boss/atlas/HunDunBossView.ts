import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { BossGoPage } from '../lists/BossGoPage';
import { HERE } from '../lists/respawn';
import { type BossRow, Category } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { HunDunBossItem } from './HunDunBossItem';

const CLOSED = 49;

/** Chaos bosses, each on a map that asks for something. */
export class HunDunBossView extends skinned(BossGoPage, 'HunDunBossSkin') {
    protected override readonly type1 = Category.chaos;
    protected override readonly grades = { names: 43223, conditions: 43224 };
    protected override readonly cell = HunDunBossItem;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.go, this.btn_go);
    }

    /** It opens on the first grade, whatever was chosen elsewhere. */
    override refr(): void {
        this.rememberedGrade = 1;
        super.refr();
    }

    protected override get gradeTabs(): Group {
        return this.radio_gro;
    }

    protected override askAbout({ type }: BossRow): void {
        XuanshangModel.ins().send3(type);
    }

    protected describe({ typeName, mapid }: BossRow, _monster: Row<'monster'>): void {
        const map = cm.map[firstNumber(mapid)];
        this.text_name.text = typeName;
        this.text_coditiondes.text = map?.showText ?? '';
        this.text_coditiondes.color = getCol(Logic.checkCondition(map?.condition) ? HERE : CLOSED);
    }
}
