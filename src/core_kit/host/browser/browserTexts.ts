/**
 * Holds the short messages shown in a browser, one set for each language, and hands out the set
 * that matches the page. `lang` is read anew at each call, so a change of language counts from the
 * next call on. The key has to match exactly: `en` finds the English set, while `en-US` or an
 * empty `lang` falls back to Chinese. The cast hides such misses from the compiler, so `??` must
 * stay.
 */
const texts = {
  zh: {
    phoneOnly: '此功能仅在手机应用中可用',
    copied: '已复制',
    noCamera: '无法使用相机',
    close: '关闭',
    album: '从相册选择',
    light: '手电筒',
    unreadable: '图片无法显示，未添加',
  },
  en: {
    phoneOnly: 'This works only in the app on the phone',
    copied: 'Copied',
    noCamera: 'The camera cannot be used',
    close: 'Close',
    album: 'Choose from album',
    light: 'Light',
    unreadable: 'A picture that cannot be shown was not added',
  },
  vi: {
    phoneOnly: 'Chức năng này chỉ dùng được trong ứng dụng trên điện thoại',
    copied: 'Đã sao chép',
    noCamera: 'Không thể dùng máy ảnh',
    close: 'Đóng',
    album: 'Chọn từ album',
    light: 'Đèn pin',
    unreadable: 'Ảnh không thể hiển thị nên chưa được thêm',
  },
  ko: {
    phoneOnly: '이 기능은 휴대폰 앱에서만 사용할 수 있습니다',
    copied: '복사되었습니다',
    noCamera: '카메라를 사용할 수 없습니다',
    close: '닫기',
    album: '앨범에서 선택',
    light: '손전등',
    unreadable: '표시할 수 없는 사진은 추가되지 않았습니다',
  },
  ru: {
    phoneOnly: 'Это работает только в приложении на телефоне',
    copied: 'Скопировано',
    noCamera: 'Камера недоступна',
    close: 'Закрыть',
    album: 'Выбрать из альбома',
    light: 'Фонарик',
    unreadable: 'Изображение не открывается и не добавлено',
  },
};

/** What the stand-in says where a phone's host shell would speak for itself, in the language of the page. */
export const browserTexts = () => texts[document.documentElement.lang as keyof typeof texts] ?? texts.zh;
