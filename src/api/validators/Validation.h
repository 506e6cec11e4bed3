// Validation rules: a validator lists what must hold of a record and reports every rule that a record breaks.
//
//   RuleFor(&Form::email, "Email", EmailAddress());
//   RuleFor(&Form::name, "Name", MinimumLength(3).Reports("Name", "name-too-short"));
#pragma once

#include <QString>
#include <functional>
#include <vector>

struct ValidationFailure {
    QString ErrorCode, ErrorMessage;
};

// What must hold of a property, and what is reported otherwise. The message may name "{PropertyName}" and the
// arguments.
template <class P> struct Check {
    std::function<bool(const P&)> holds;
    QString message, errorCode;
    std::vector<std::pair<QString, QString>> arguments = {};

    Check Reports(const QString& code, const QString& text) const {
        Check changed = *this;
        changed.errorCode = code;
        changed.message = text;
        return changed;
    }
};

// A missing text, which is null, passes all but the first two.
Check<QString> NotNull();
Check<QString> NotEmpty();  // and not blank
Check<QString> MinimumLength(int length);
Check<QString> MaximumLength(int length);
Check<QString> EmailAddress();

struct BaseValidationData {};

template <class T> class BaseValidator {
public:
    virtual ~BaseValidator() = default;

    std::vector<ValidationFailure> Validate(const T& data) const {
        std::vector<ValidationFailure> failures;
        for (const auto& rule : rules)
            if (!rule.holds(data)) failures.push_back(rule.failure);
        return failures;
    }
    // Keeps all failures, and shows the first one that has this code.
    virtual void CheckValidation(const T& data, const QString& errorKey) {
        errors = Validate(data);
        const auto* failure = Find(errorKey);
        if (failure && showErrorDel) showErrorDel(failure->ErrorMessage);
    }
    bool HasErrors(const QString& errorKey) const { return Find(errorKey); }
    const std::vector<ValidationFailure>& Errors() const { return errors; }

    // Whoever shows the errors sets these.
    std::function<void(const QString& message)> showErrorDel;
    std::function<void()> hideErrorDel;

protected:
    template <class P> void RuleFor(P T::* property, const QString& name, Check<P> check) {
        check.message.replace("{PropertyName}", name);
        for (const auto& [argument, value] : check.arguments) check.message.replace('{' + argument + '}', value);
        rules.push_back({[property, holds = std::move(check.holds)](const T& data) { return holds(data.*property); },
                         {check.errorCode, check.message}});
    }

private:
    struct Rule {
        std::function<bool(const T&)> holds;
        ValidationFailure failure;
    };
    const ValidationFailure* Find(const QString& errorKey) const {
        for (const auto& failure : errors)
            if (failure.ErrorCode == errorKey) return &failure;
        return nullptr;
    }
    std::vector<Rule> rules;
    std::vector<ValidationFailure> errors;
};
