import { Group } from '../Group';
import type { Part, Skin } from './Skin';
import { buildSkin } from './theme';

/** A group whose children come from a skin. They are made when it is first added somewhere, or earlier by `create`. */
export class Component extends Group {
    /** Set by `skinned`. */
    static readonly skin: string = '';
    private isMade = false;
    private wornSkin: Skin | null = null;
    private wornName = (this.constructor as typeof Component).skin;
    private shownState = '';

    /** Whether the parts are there. */
    get isCreated(): boolean {
        return this.isMade;
    }

    /** The skin that makes its children; another one replaces them. */
    get skinName(): string {
        return this.wornName;
    }

    set skinName(name: string) {
        if (name === this.wornName) return;
        this.wornName = name;
        if (this.isMade) this.wearSkin();
    }

    /** One of the skin's states; any other name shows it as it usually is. */
    get currentState(): string {
        return this.shownState;
    }

    set currentState(state: string) {
        this.shownState = state;
        if (this.wornSkin) this.wornSkin.state = state;
    }

    /** Makes the parts unless they are there. */
    create(): void {
        if (this.isMade) return;
        this.isMade = true;
        this.createChildren();
    }

    /** Makes the parts; runs once. */
    createChildren(): void {
        this.wearSkin();
    }

    /** A part whose name is put together, such as `txt_${row}`. */
    part<P extends Part>(kind: abstract new (...args: never[]) => P, id: string): P {
        const part = this.wornSkin?.parts[id];
        if (part instanceof kind) return part;
        throw new Error(`${this.wornName} has no ${kind.name} "${id}".`);
    }

    override attach(parent: Group | null): void {
        super.attach(parent);
        if (parent) this.create();
    }

    private wearSkin(): void {
        this.wornSkin?.dispose();
        this.wornSkin = this.wornName ? buildSkin(this.wornName, this) : null;
        if (this.wornSkin) this.wornSkin.state = this.shownState;
    }
}
