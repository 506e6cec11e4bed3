// Pictures of pages, drawn without a display, for people to look at.
#pragma once

#include <QQuickWindow>

// Shows the window in a size, lets its animations run out and saves it as build/test/pictures/NAME-1280x720.png.
void SavePicture(QQuickWindow& window, const QString& name, QSize size = {1280, 720});
// On a phone and on a desk.
void SavePictures(QQuickWindow& window, const QString& name);
