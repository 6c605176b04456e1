import { AccountUtils } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';

const listPages = { IMM: '/ImmListTaskPage', CNC: '/CncListTaskPage', ASSEMBLY: '/AssemblyListTaskPage' };

export const goListTaskPage = () => Navigator.push(listPages[AccountUtils.getSystemType()]);
