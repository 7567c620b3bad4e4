import { ChatMinRender } from './ChatMinRender';

/** Keeps the cells of the chat strip that are not shown at the moment. */
export class ChatRenderFactory {
    private readonly spare: ChatMinRender[] = [];

    create(): ChatMinRender {
        return this.spare.pop() ?? new ChatMinRender();
    }

    giveBack(cell: ChatMinRender): void {
        cell.removeFromParent();
        this.spare.push(cell);
    }

    clear(): void {
        for (const cell of this.spare.splice(0)) cell.dispose();
    }
}
