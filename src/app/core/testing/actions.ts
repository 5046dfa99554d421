import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed } from './controls';

type TextField = HTMLInputElement | HTMLTextAreaElement;

/** Presses what the user knows by this name, and waits until the page has followed. */
export async function press(name: string, within?: ParentNode): Promise<void> {
  controlNamed(name, within).click();
  await settle();
}

/** Writes into the field of this name, in the place of what is there, and waits likewise. */
export async function write(name: string, text: string, within?: ParentNode): Promise<void> {
  writeInto(controlNamed<TextField>(name, within), text);
  await settle();
}

/** Writes without waiting, for tests that hold the clock. */
export function writeInto(field: TextField, text: string): void {
  field.value = text;
  field.dispatchEvent(new InputEvent('input', { inputType: 'insertText', bubbles: true }));
}

/** Hands files to the `input` for them, and waits likewise. */
export async function chooseFiles(
  files: File[],
  chooser = document.querySelector('input[type=file]')!,
): Promise<void> {
  Object.defineProperty(chooser, 'files', { value: files, configurable: true });
  chooser.dispatchEvent(new Event('change'));
  await settle();
}

const settle = () => TestBed.inject(ApplicationRef).whenStable();
