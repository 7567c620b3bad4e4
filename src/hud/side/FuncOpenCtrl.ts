import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** Tells of a function that opens soon: opened with its row of `funcopen`. */
export class FuncOpenCtrl extends skinned(UIBase, 'FuncOpenCtrlSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_close);
    }

    override refr(): void {
        super.refr();
        const { link = '' } = (this.opd.data ?? {}) as Partial<Row<'funcopen'>>;
        this.img_desc.source = `resource/assets/jpg/activity/${link}.png`;
    }

    override onResize(width: number, height: number): void {
        Object.assign(this, { x: (width - this.width) >> 1, y: (height - this.height) >> 1 });
    }
}
