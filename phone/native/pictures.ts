import { copyFileSync, readFileSync, statSync } from 'node:fs';
import { basename, extname } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

import type { System } from '../system';

import { SharedObject, SharedRef } from './expoObjects';
import { grantedPermission } from './moduleDefaults';

/** All photos on the simulated phone have this size in pixels, regardless of their file. */
const SIZE = { width: 1200, height: 900 };
/** The time that the simulated member needs to choose something in a picker or to take a photo. */
const PICKER_DELAY_MS = 300;
/** The time that iOS needs to open a picker or the camera. */
const ANIMATION_MS = 600;

/**
 * The member's choice in the system's pickers: the path of a picture or of a file. If both are missing, the member cancels.
 */
export interface PickerChoice {
  picture?: string;
  file?: string;
  /**
   * Set for a picture that has to be downloaded from the cloud first. The picker returns its result only after this promise
   * has resolved. In some tests, the promise never resolves.
   */
  download?: Promise<unknown>;
}

interface Size {
  width?: number;
  height?: number;
}

const allowed = async () => grantedPermission;
const CANCELLED = { canceled: true, assets: null };

/**
 * Simulates the pickers for photos and documents, and the resizing of photos: expo-image-picker, expo-document-picker and
 * expo-image-manipulator.
 */
export function pictureModules(phone: System) {
  const { isAndroid } = phone;
  let isOpen = false;

  const copied = (folder: string, path: string, ending: string) => {
    const uri = phone.newFile(folder, ending);
    copyFileSync(path, fileURLToPath(uri));
    return uri;
  };

  /**
   * Shows a picker or the camera over the app, and resolves with the member's choice. On iOS, the app receives the choice
   * while this system screen is still closing, as in ImagePickerHandler.swift.
   */
  async function withScreen<T>(name: string, getResult: (choice: PickerChoice) => T): Promise<T> {
    phone.requestLog.push(`${name} opens`);
    const waitForChoice = async () => {
      const choice = phone.pickerChoice;
      await choice.download;
      return getResult(choice);
    };
    if (isAndroid) {
      phone.setAppState('background');
      await pause(PICKER_DELAY_MS);
      phone.setAppState('active');
      return waitForChoice();
    }
    const screen = { name };
    // If iOS can't show the picker, it reports neither a choice nor an error, so the promise never settles.
    if (!phone.layers.present(screen, phone.layers.front)) return new Promise(() => undefined);
    await pause(ANIMATION_MS + PICKER_DELAY_MS);
    phone.layers.dismiss(screen);
    return waitForChoice();
  }

  async function pickImage(name: string, { allowsEditing, base64 }: { allowsEditing?: boolean; base64?: boolean }) {
    if (isAndroid && isOpen) {
      // Simulates a fault in ImagePickerModule.kt: it cancels the second picker, and then treats the first one as closed,
      // although it's still open.
      isOpen = false;
      return CANCELLED;
    }
    isOpen = true;
    try {
      return await withScreen(name, ({ picture }) => {
        if (!picture) return CANCELLED;
        const ending = extname(picture);
        // PNG files keep their extension. All other files become `.jpeg` on Android. On iOS, they become `.jpg` if the member
        // can crop the photo, and otherwise keep their extension.
        const extension = ending === '.png' || (!isAndroid && !allowsEditing) ? ending : isAndroid ? '.jpeg' : '.jpg';
        const bytes = readFileSync(picture);
        const asset = {
          ...SIZE,
          uri: copied('ImagePicker', picture, extension),
          type: 'image',
          fileName: isAndroid ? basename(picture) : null,
          fileSize: bytes.length,
          mimeType: extension === '.png' ? 'image/png' : 'image/jpeg',
          base64: base64 ? bytes.toString('base64') : null,
        };
        return { canceled: false, assets: [asset] };
      });
    } finally {
      isOpen = false;
    }
  }

  const pickDocument = () =>
    withScreen('the files', ({ file }) => {
      if (!file) return CANCELLED;
      const name = basename(file);
      return {
        canceled: false,
        assets: [{ uri: copied('DocumentPicker', file, extname(name)), name, size: statSync(file).size, mimeType: 'audio/mpeg' }],
      };
    });

  /** A photo after simulated resizing or cropping. Only `width` and `height` change. The file is a copy of the original. */
  class Image extends SharedRef {
    constructor(
      readonly _source: string,
      readonly width: number,
      readonly height: number,
    ) {
      super();
    }
    async saveAsync({ base64, format }: { base64?: boolean; format?: string }) {
      const { height, _source: source, width } = this;
      const uri = copied('ImageManipulator', source, `.${format}`);
      return { uri, width, height, ...(base64 && { base64: readFileSync(source, 'base64') }) };
    }
  }
  class Context extends SharedObject {
    readonly _source: string;
    _size = SIZE;

    constructor(uri: string) {
      super();
      this._source = fileURLToPath(uri);
    }
    resize({ width, height }: Size) {
      const ratio = this._size.width / this._size.height;
      this._size = { width: width ?? Math.round((height ?? 0) * ratio), height: height ?? Math.round((width ?? 0) / ratio) };
      return this;
    }
    crop({ width, height }: typeof SIZE) {
      this._size = { width, height };
      return this;
    }
    async renderAsync() {
      return new Image(this._source, this._size.width, this._size.height);
    }
  }

  return {
    ExponentImagePicker: {
      requestCameraPermissionsAsync: allowed,
      launchImageLibraryAsync: (options: object) => pickImage('the photo library', options),
      launchCameraAsync: (options: object) => pickImage('the camera', options),
    },
    ExpoDocumentPicker: { getDocumentAsync: pickDocument },
    ExpoImageManipulator: { manipulate: (uri: string) => new Context(uri), Context, Image },
  };
}
