import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** A condition for each group of lines, joined by "#"; one that is missing holds. */
const GROUP_CONDITIONS = 43417;

export type StateLine = readonly [caption: string, value: string];

export const levels = (level: number): string => Lang.get('{0}级', level);

/** Who somebody is. */
interface Person {
    career: number;
    level: number;
    unionName: string;
    /** Official rank, and grade of the fighting spirit. */
    rank: number;
    spirit: number;
}

class StateRow extends skinned(ItemRenderer<StateLine>, 'RolePop_ztSkin.list_state') {
    protected override dataChanged(): void {
        const [caption = '', value = ''] = this.data ?? [];
        this.txt_name.text = Lang.get(caption);
        this.txt_value.style = TextStyle.plain;
        this.txt_value.text = value;
    }
}

/** Who a character is, and the levels of what can grow. */
export abstract class StatePage extends skinned(UIBase, 'RolePop_ztSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_state.itemRenderer = StateRow;
    }

    override refr(): void {
        super.refr();
        this.updateOtherInfo();
    }

    updateOtherInfo(): void {
        const conditions = globalText(GROUP_CONDITIONS).split('#');
        const isShown = (_: unknown, at: number): boolean => Logic.checkCondition(conditions[at] ?? '');
        this.list_state.items = this.groups().filter(isShown).flat();
    }

    /** Groups of lines, each shown by its condition. */
    protected abstract groups(): StateLine[][];

    protected describe({ career, level, unionName, rank, spirit }: Person): void {
        const none = Lang.get('无');
        this.txt_career.text = Logic.getCareerName(career);
        this.txt_lv.text = levels(level);
        this.txt_union.text = unionName || none;
        this.txt_shizhuang.text = cm.guanzhi[rank]?.name || none;
        this.txt_fenghao.text = cm.douqi[spirit]?.name || none;
    }
}

const BLESSINGS = ['青龙赐福  :', '朱雀赐福  :', '白虎赐福  :', '玄武赐福  :'];

/** `levelOf`: the level of a blessing, from 1. */
export const blessings = (levelOf: (type: number) => number): StateLine[] =>
    BLESSINGS.map((caption, at) => [caption, levels(levelOf(at + 1))]);
