/*
 * Turns the tokens of a line into the arguments of a command. ConvertToType chooses by the kind of
 * token: a string goes to Convert, a group to ConvertAll, which calls ConvertToType again for its
 * items. Words that don't fit give false, so the caller can try the next overload.
 */
using System.Globalization;

namespace Game.DevTools;

/// <summary>Makes values of the words of a line.</summary>
public static class ConsoleTypeConversion
{
    public static bool CanConvertTo(Type type) =>
        type.IsArray ? CanConvertTo(type.GetElementType()!) : type == typeof(string) || type.IsEnum || typeof(IConvertible).IsAssignableFrom(type);

    /// <summary>Converts the token at the index, and goes on to the next.</summary>
    public static bool ConvertToType(IReadOnlyList<object> tokens, ref int index, Type type, out object? value)
    {
        value = null;
        if (index >= tokens.Count) return false;
        var isConverted = tokens[index] switch
        {
            string text => Convert(text, type, out value),
            object[] group when type.IsArray => ConvertAll(group, type.GetElementType()!, out value),
            _ => false,
        };
        // Moves on only after success, and by one token, so a whole group fills one parameter.
        if (isConverted) index++;
        return isConverted;
    }

    private static bool Convert(string text, Type type, out object? value)
    {
        value = null;
        // A lone word never fills an array: an int[] wants "(5)", not "5".
        if (type.IsArray || !CanConvertTo(type)) return false;
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out value);
        try
        {
            // The invariant culture reads "1.5" alike on every device. A number out of range, such
            // as "300" for a byte, ends as false.
            value = System.Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
        {
            return false;
        }
    }

    private static bool ConvertAll(object[] group, Type type, out object? value)
    {
        var all = Array.CreateInstance(type, group.Length);
        value = all;
        // ConvertToType advances i, hence no step here and the copy in place.
        for (var i = 0; i < group.Length;)
        {
            var place = i;
            if (!ConvertToType(group, ref i, type, out var item)) return false;
            all.SetValue(item, place);
        }
        return true;
    }
}
