// A command that a tester types. The words after its name are what its method takes.
#pragma once

#include <QStringList>
#include <functional>
#include <stdexcept>

// Lets methods of different signatures stand in one list. Of wraps the method in a function that
// takes words, Reading checks how many there are, Read turns each into the type of its parameter,
// and Call passes them on.
struct ConsoleCommand {
    QString name, description;
    // Gives what the method answers. A word that doesn't fit is an std::invalid_argument.
    std::function<QString(const QStringList& words)> run;

    template <class Method> static ConsoleCommand Of(const QString& name, const QString& description, Method method) {
        // std::function finds out the result and parameter types by itself, which works only if
        // the method is neither overloaded nor a generic lambda.
        return {name, description, Reading(std::function(std::move(method)))};
    }

private:
    template <class Result, class... Values>
    static std::function<QString(const QStringList&)> Reading(std::function<Result(Values...)> method) {
        return [method = std::move(method)](const QStringList& words) {
            // The number must match exactly: a method with two parameters refuses one word and
            // also three.
            if (words.size() != sizeof...(Values))
                throw std::invalid_argument("it takes " + std::to_string(sizeof...(Values)) + " values");
            return Call(method, words, std::index_sequence_for<Values...>());
        };
    }
    template <class Result, class... Values, std::size_t... I>
    static QString Call(const std::function<Result(Values...)>& method, const QStringList& words,
                        std::index_sequence<I...>) {
        // A void call can't be put into a QVariant, so it answers with an empty text.
        if constexpr (std::is_void_v<Result>) {
            // A parameter of type const QString& is read as a plain QString, since a QVariant
            // holds values, not references.
            method(Read<std::remove_cvref_t<Values>>(words[I])...);
            return {};
        } else {
            return QVariant(method(Read<std::remove_cvref_t<Values>>(words[I])...)).toString();
        }
    }
    template <class Value> static Value Read(const QString& word) {
        QVariant value(word);
        // For an int, "12" becomes 12, while "abc" fails to convert and is refused.
        if (!value.convert(QMetaType::fromType<Value>()))
            throw std::invalid_argument("\"" + word.toStdString() + "\" doesn't fit");
        return value.value<Value>();
    }
};
