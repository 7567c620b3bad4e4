const NAMES = ['', '战士', '法师', '道士'];

export const getCareerName = (career: number): string => NAMES[career] ?? '';
