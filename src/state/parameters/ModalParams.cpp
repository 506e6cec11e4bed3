/*
 * Turns a caught failure into the texts that the error modal is opened with.
 */
#include "parameters/ModalParams.h"

#include <boost/core/demangle.hpp>

ErrorModalParam::ErrorModalParam(const std::exception_ptr& failure, std::function<void()> callback)
    : failure(failure), callback(std::move(callback)) {
    try {
        // Only rethrowing gives access to the exception behind the pointer, which must not be
        // null.
        std::rethrow_exception(failure);
    } catch (const std::exception& error) {
        message = error.what();
        // Names the exception's actual class, not std::exception.
        stackTrace = QString::fromStdString(boost::core::demangle(typeid(error).name()));
    } catch (...) {
        message = "Unknown failure";
    }
}
