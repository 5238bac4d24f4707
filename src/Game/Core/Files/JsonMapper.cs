using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Core;

/// <summary>
/// The one way between records and their JSON: public fields are the keys, spelt exactly; keys that a record lacks
/// are ignored, keys that the text lacks keep the record's defaults, and so do those that hold null where the record
/// cannot; a list leaves out what is null among its values. Properties take part only with [JsonInclude].
/// </summary>
public static class JsonMapper
{
    internal static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        AllowTrailingCommas = true,
        AllowOutOfOrderMetadataProperties = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields } },
    };

    /// <summary>Reads a record; an empty text gives none, a broken one throws <see cref="JsonException"/>.</summary>
    public static T? Read<T>(string? text) =>
        string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>Reads a record, or gives the fallback for a text that is empty or broken.</summary>
    public static T ReadOr<T>(string? text, Func<T> fallback)
    {
        try
        {
            return Read<T>(text) ?? fallback();
        }
        catch (JsonException)
        {
            return fallback();
        }
    }

    /// <summary>Writes a record compactly; fields that hold nothing are written as null.</summary>
    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    private static void KeepFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var key = type.Properties[i];
            if (key.AttributeProvider is PropertyInfo property && !property.IsDefined(typeof(JsonIncludeAttribute)))
            {
                type.Properties.RemoveAt(i);
                continue;
            }
            if (key.PropertyType.IsValueType || key.Set is not { } set) continue;

            var (canBeNull, hasNoNulls) = (key.IsSetNullable, HoldsNoNulls(key));
            if (canBeNull && !hasNoNulls) continue;
            key.Set = (record, value) =>
            {
                if (hasNoNulls) LeaveOutNulls(value);
                if (canBeNull || value != null) set(record, value);
            };
        }
    }

    /// <summary>A list of things that are always there, going by its declaration.</summary>
    private static bool HoldsNoNulls(JsonPropertyInfo key)
    {
        if (!key.PropertyType.IsGenericType || key.PropertyType.GetGenericTypeDefinition() != typeof(List<>) || key.PropertyType.GenericTypeArguments[0].IsValueType) return false;
        var nullability = new NullabilityInfoContext();
        var declared = key.AttributeProvider switch
        {
            FieldInfo field => nullability.Create(field),
            PropertyInfo property => nullability.Create(property),
            _ => null,
        };
        return declared?.GenericTypeArguments[0].ReadState == NullabilityState.NotNull;
    }

    private static void LeaveOutNulls(object? value)
    {
        if (value is not IList list) return;
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list[i] == null) list.RemoveAt(i);
        }
    }
}
