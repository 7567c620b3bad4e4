/** A sound that belongs to one frame of an action. */
export interface ActionSound {
    frame: number;
    /** In percent: how often it sounds. */
    random: number;
    soundId: number | string;
    interrupt: boolean;
}
