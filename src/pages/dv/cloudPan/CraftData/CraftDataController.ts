import { AccountUtils } from '@/account/AccountUtils';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import type { CraftDataDetailEntity } from '@/entity/cloudPan/CraftDataDetailEntity';
import { AttachmentApi } from '@/network/api/AttachmentApi';
import { ProcessDataApi } from '@/network/api/ProcessDataApi';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import { ListController, type OuterPage } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import type { AnyTask } from '@/page_kit/task/TaskHead';
import { S } from '@/resources/S';
import type { CraftDataArgs } from '@/router/TaskDetailRoute';

/** As a part of another page, it is told whose documents to show. */
export interface OuterDocuments extends OuterPage {
  documentsOf: CraftDataArgs;
}

/** The documents that say how something is made: of a task, or of a machine, a mould or a product. */
export class CraftDataController extends ListController<CraftDataDetailEntity, CraftDataArgs, OuterDocuments> {
  readonly title = S.loaded.document_management;
  task: AnyTask | null = null;
  readonly lists = new RecordLists<CraftDataDetailEntity>(this, () => this.ask());

  /** The task at the top of the page; as a part of another page, the documents stand alone. */
  get taskNo() {
    return this.outer ? null : this.given('taskNo');
  }

  override async readAround() {
    const { taskNo } = this;
    if (!taskNo) return;
    this.task = (await this.readTask(taskNo)) ?? this.task;
    this.update();
  }
  private async readTask(taskNo: string): Promise<AnyTask | null> {
    if (AccountUtils.isAssembleMode()) return (await this.send(TaskDetailApi.assyHomeTaskDetail(taskNo))).data;
    if (!AccountUtils.isCncMode()) return (await this.send(TaskDetailApi.immTaskDetailInfo(taskNo))).data;
    const { data } = await this.send(TaskDetailApi.cncTaskDetailInfo(taskNo));
    return data && { ...data, finished: Number(data.actInstockNum) || 0 };
  }

  /** Shows a file. Whoever opened the page learns which one was looked at last. */
  open(fileName: string | null, attachFileId: string | null, docId: string | null) {
    const file = { fileName: fileName ?? '', url: AttachmentApi.downloadTdDocAttachment(attachFileId, docId) };
    this.route.outcome = file;
    void FilePreviewUtil.previewFile(file.fileName, file.url);
  }

  private given(name: keyof CraftDataArgs) {
    return (this.outer ? this.outer.documentsOf[name] : this.getArgOrParams(name)) ?? null;
  }

  private ask() {
    if (!AccountUtils.isImmMode()) return this.send(ProcessDataApi.getProcessDataList(this.given('taskNo')));
    const [productId, machineId, mouldId] = [this.given('productId'), this.given('machineId'), this.given('mouldId')];
    const moduleCode = this.given('moduleCode') ?? '';
    return this.send(ProcessDataApi.getModuleProcessDataList({ moduleCode, productId, machineId, mouldId }));
  }
}
