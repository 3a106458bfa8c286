import type { LuckyTovoMission } from '@/core/api/records/luckyTovoMission';

export const isMissionComplete = ({ quantity, completed_quantity: done }: LuckyTovoMission): boolean => done >= quantity;
