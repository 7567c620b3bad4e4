import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

type Recipe = Row<'compound'>;

/** A kind of recipes. */
export interface RecipeType<Info> {
    type: number;
    /** Its groups, or the one recipe it stands for. */
    arrInfo: Info;
    redshow: boolean;
}

/** The tab of something that recipes are sorted by. */
abstract class TypeTab<Info> extends skinned(ItemRendererBase<RecipeType<unknown>>, 'CompoundFirstRenderSkin') {
    protected abstract nameOf(info: Info): string;

    protected override toInitDataBase(): void {
        const { data } = this;
        this.txt_name.text = data ? this.nameOf(data.arrInfo as Info) : '';
        this.updateHint(this, data?.redshow === true, 0, 2);
    }
}

/** The tab of a kind of recipes. */
export class CompoundFirstRender extends TypeTab<Readonly<Record<string | number, Recipe[]>>> {
    protected override nameOf(groups: Readonly<Record<string | number, Recipe[]>>): string {
        return Object.values(groups).find(recipes => recipes.length > 0)?.[0]?.name2 ?? '';
    }
}

/** The tab of a single recipe. */
export class CompoundFirstRender1 extends TypeTab<{ name2: string }> {
    protected override nameOf({ name2 }: { name2: string }): string {
        return name2;
    }
}
