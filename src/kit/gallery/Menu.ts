export interface Choice {
    scene: string;
    state: string;
    size: string;
}

/** The gallery's side list: scenes, the states of the one that is shown, and sizes of the stage. */
export class Menu {
    readonly element = document.createElement('nav');

    constructor(
        private readonly scenes: readonly string[],
        private readonly sizes: readonly string[],
        private readonly choose: (choice: Choice) => void,
    ) {
        this.element.style.cssText = 'width:200px;flex:none;overflow:auto;padding:10px';
    }

    show(choice: Choice, states: readonly string[]): void {
        const { sizes, scenes } = this;
        const lines = sizes.map(size => this.line(size, size === choice.size, 0, { ...choice, size }));
        lines.push(document.createElement('hr'));
        for (const scene of scenes) {
            const isOpen = scene === choice.scene;
            lines.push(this.line(scene, isOpen, 0, { ...choice, scene, state: '' }));
            if (isOpen)
                for (const state of states)
                    lines.push(this.line(state, state === choice.state, 16, { ...choice, state }));
        }
        this.element.replaceChildren(...lines);
    }

    private line(text: string, isChosen: boolean, indent: number, choice: Choice): HTMLElement {
        const line = document.createElement('div');
        line.textContent = text;
        line.style.cssText = `cursor:pointer;padding:3px 0 3px ${indent}px;color:${isChosen ? '#ffd36b' : '#ddd'}`;
        line.onclick = () => this.choose(choice);
        return line;
    }
}
