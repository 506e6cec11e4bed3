#include "Sort.h"

#include "log.h"

#include <boost/core/demangle.hpp>

namespace {

struct FieldTeller {
    template <class Field, class... Form> void operator()(const char* name, const Field&, const Form&...) const {
        EngineLog.Debug(QString(" %1 %2").arg(boost::core::demangle(typeid(Field).name()).c_str(), name));
    }
};

}  // namespace

void TSSandbox::Sort::Start() const {
    EngineLog.Debug("Fields of current type is as Follow: ");
    FieldTeller teller;
    playersState.GetData().Fields(teller);
}
