using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Stage.Nodes;

/// <summary>
/// Finds methods by their marks in an assembly's own tables. Asking each of its methods in turn would load every type there is,
/// a tenth of a second in which the player waits.
/// </summary>
internal static unsafe class Marked
{
    /// <param name="marks">Names of attributes of this namespace whose first argument is a text.</param>
    /// <returns>For each mark its name, its text and the token of its method.</returns>
    public static IEnumerable<(string Mark, string Text, int Method)> MethodsOf(Assembly assembly, params string[] marks)
    {
        if (!assembly.TryGetRawMetadata(out var start, out var length))
            throw new NotSupportedException($"{assembly} has no tables to read.");
        return Find(new MetadataReader(start, length), marks);
    }

    private static IEnumerable<(string Mark, string Text, int Method)> Find(MetadataReader tables, string[] marks)
    {
        // The same few constructors come again and again.
        var names = new Dictionary<EntityHandle, string?>();
        foreach (var handle in tables.CustomAttributes)
        {
            var attribute = tables.GetCustomAttribute(handle);
            if (attribute.Parent.Kind != HandleKind.MethodDefinition)
                continue;
            if (!names.TryGetValue(attribute.Constructor, out var name))
                names[attribute.Constructor] = name = TypeOf(tables, attribute.Constructor) is { } type && marks.Contains(type) ? type : null;
            if (name == null)
                continue;
            var arguments = tables.GetBlobReader(attribute.Value);
            // Two bytes open every attribute's arguments.
            arguments.ReadUInt16();
            yield return (name, arguments.ReadSerializedString()!, MetadataTokens.GetToken(attribute.Parent));
        }
    }

    /// <summary>The name of the type that a constructor of another assembly belongs to, if that is of this namespace.</summary>
    private static string? TypeOf(MetadataReader tables, EntityHandle constructor)
    {
        if (constructor.Kind != HandleKind.MemberReference
            || tables.GetMemberReference((MemberReferenceHandle)constructor).Parent is not { Kind: HandleKind.TypeReference } parent)
            return null;
        var type = tables.GetTypeReference((TypeReferenceHandle)parent);
        return tables.StringComparer.Equals(type.Namespace, typeof(Marked).Namespace!) ? tables.GetString(type.Name) : null;
    }
}
