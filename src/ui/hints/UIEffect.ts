/** Effects that call for a button to be pressed. */
export class UIEffect {
    /** For a reward that waits. */
    static readonly BUTTON_EFF_RED = 'red';
}
