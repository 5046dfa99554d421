# A window that shows a page and nothing else, so that it can be as narrow as a phone. WebKitWebDriver opens it.
# Its argument is a script that runs before those of each page.
import sys

import gi

gi.require_version('Gtk', '3.0')
gi.require_version('WebKit2', '4.1')
from gi.repository import Gtk, WebKit2

context = WebKit2.WebContext.new_ephemeral()
context.set_automation_allowed(True)


def open_view(_session):
    content = WebKit2.UserContentManager()
    frames, time = WebKit2.UserContentInjectedFrames.TOP_FRAME, WebKit2.UserScriptInjectionTime.START
    content.add_script(WebKit2.UserScript.new(sys.argv[1], frames, time))
    view = WebKit2.WebView(web_context=context, user_content_manager=content, is_controlled_by_automation=True)
    window = Gtk.Window()
    window.add(view)
    window.show_all()
    view.connect('close', lambda _view: window.destroy())
    return view


context.connect('automation-started', lambda _context, session: session.connect('create-web-view', open_view))
Gtk.main()
