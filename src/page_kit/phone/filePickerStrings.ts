import { S } from '@/resources/S';

/** What the phone's own file picker says, in the user's language. */
export const filePickerStrings = () =>
  JSON.stringify({
    audio: S.loaded.audio,
    document: S.loaded.document,
    download: S.loaded.download_content,
    emptyData: S.loaded.no_data,
    fileChosenCountFormat: `${S.loaded.selectCount} %1$d / %2$d`,
    filePreviewFailedHint: S.loaded.file_view_failed,
    image: S.loaded.picture,
    lately: S.loaded.recently,
    noValidThirdAppForFilePreviewHint: S.loaded.no_programs_to_open_this_file,
    notShowHideFile: S.loaded.don_t_show_hidden_files,
    openDocument: S.loaded.open_document,
    rootFolder: S.loaded.root_path,
    search: `${S.loaded.search}...`,
    searchContent: S.loaded.search_content,
    showHideFile: S.loaded.show_hidden_files,
    sortFileNameAz: S.loaded.file_name_a_to_z,
    sortFileNameZa: S.loaded.file_name_z_to_a,
    sortFileTimeAsc: S.loaded.date_modified_old_to_new,
    sortFileTimeDesc: S.loaded.date_modified_new_to_old,
    sortType: S.loaded.sort_type,
    video: S.loaded.video,
    zip: S.loaded.archives,
  });
