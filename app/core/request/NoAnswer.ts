/** Whether the back end did what it was asked is unknown. */
export class NoAnswer extends Error {
  constructor() {
    super('请求超时');
  }
}
