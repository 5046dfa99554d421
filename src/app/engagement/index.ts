export * from './recognitions/give-recognition/give-recognition.service';
