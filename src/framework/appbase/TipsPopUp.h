#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

#include <functional>
#include <vector>

class TipsCarousel;

// Explains something with pictures, one on each page. With `forceRead`, the popup can only be closed after the last
// page has been reached.
class TipsPopUp : public QZVPopupContentBase {
public:
    using PathModifier = std::function<void(std::vector<std::string>& imagePaths)>;

    // Shows all pictures of a series, such as "ondemand/tips/Home_{0:00}.jpg". The series begins with number 0, and
    // ends before the first number that is not in the server's list of files. The task ends when the popup has been
    // closed, or at once when there are no pictures.
    static Task<> ShowAsync(PopupText title, std::string basePath, bool forceRead = false,
                            PathModifier pathModifier = {});

    // The task ends when the popup has opened.
    Task<> ShowAsync(std::vector<std::string> imagePaths, bool forceRead);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<TipsCarousel> _carousel{this, "_carousel"};
};
