import { Navigator } from '@/core_kit/pages/Navigator';

export const goMaterialBindingHomePage = () => Navigator.push('/MaterialBindingHomePage');
export const goMaterialBindingTaskPage = () => Navigator.push('/MaterialBindingTaskPage');
