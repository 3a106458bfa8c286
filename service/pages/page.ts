import { escapeHtml } from '@/core/util/escapeHtml';

export interface Page {
  html: string;
  status?: number;
  headers?: Record<string, string>;
}

const STYLE = `*{box-sizing:border-box}body{margin:0;font:16px/1.5 system-ui,sans-serif;color:#212b36;background:#f9fafb}
main{max-width:430px;margin:0 auto;padding:24px}h1{font-size:22px;line-height:1.3;margin:0 0 8px}p{margin:0 0 16px;color:#637381}
img{max-width:100%}button,a.button{display:flex;align-items:center;gap:12px;width:100%;min-height:52px;margin:0 0 12px;padding:8px 16px;
border:1px solid #dfe3e8;border-radius:10px;background:#fff;font:inherit;color:inherit;text-align:left;text-decoration:none;cursor:pointer}
button img{width:36px;height:36px;border-radius:50%;object-fit:cover}small{display:block;color:#637381}
.main{justify-content:center;border:0;background:#d44000;color:#fff;font-weight:600}.plain{justify-content:center;border:0;background:none}`;

/**
 * If the app shows the page in a frame, sends the page's URL to the app, and tells the app when the next page is requested.
 * This is necessary because the browser doesn't let the app find this out itself if the app and the service run on different
 * ports.
 */
const REPORT_SCRIPT = `<script>if(parent!==window){
const report=(isLeaving)=>parent.postMessage({velumoPage:location.href,isLeaving},"*")
report(false);addEventListener("beforeunload",()=>report(true))}</script>`;

/** Returns a complete web page with the service's simple design. `body` is HTML. */
export const pageOf = (title: string, body: string, head = ''): string =>
  `<!doctype html><html lang="id"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1">` +
  `<title>${escapeHtml(title)}</title>${head}<style>${STYLE}</style></head><body><main>${body}</main>${REPORT_SCRIPT}</body></html>`;
