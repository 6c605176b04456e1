/*
 * Makes the page for binding material to a bucket.
 */
import { formPage } from '@/page_kit/form/formPage';
import { BucketBindingController } from './BucketBindingController';

export const BucketBindingPage = formPage(BucketBindingController);
