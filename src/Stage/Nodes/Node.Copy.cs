using System.Collections;
using System.Reflection;

namespace Stage.Nodes;

/// <summary>Copies a live tree, with what it holds of itself pointing into the copy.</summary>
public sealed partial class Node
{
    private static readonly Dictionary<Type, FieldInfo[]> fieldsToCopy = [];

    /// <summary>
    /// A copy of this node with all below it, detached until it gets a parent. Fields are copied as they stand, lists,
    /// arrays and what is <see cref="ICloneable"/> as new ones; event handlers stay behind.
    /// </summary>
    public Node Copy(Node? parent = null)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = CopyTree(copies);
        foreach (var (original, twin) in copies.ToArray())
        {
            if (original is Component)
                CopyFields(original, twin, copies);
        }
        if (parent != null)
            copy.SetParent(parent);
        return copy;
    }

    private Node CopyTree(Dictionary<object, object> copies)
    {
        var copy = new Node(Name)
        {
            localPosition = localPosition,
            localAngle = localAngle,
            localScale = localScale,
            isOn = isOn,
        };
        copies.Add(this, copy);
        foreach (var component in components)
        {
            if (component.IsDestroyed)
                continue;
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            copy.Attach(twin);
            twin.IsOn = component.IsOn;
            copies.Add(component, twin);
        }
        foreach (var child in children)
        {
            if (!child.IsDestroyed)
                child.CopyTree(copies).SetParent(copy);
        }
        return copy;
    }

    private static void CopyFields(object from, object to, Dictionary<object, object> copies)
    {
        foreach (var field in FieldsOf(from.GetType()))
        {
            // What the twin made for itself once and for all stays its own, unless its content can be brought over.
            var value = field.GetValue(from);
            if (!field.IsInitOnly || value is IList or ICloneable)
                field.SetValue(to, CopyValue(value, copies));
        }
    }

    private static object? CopyValue(object? value, Dictionary<object, object> copies)
    {
        if (value == null || value is string || value.GetType().IsPrimitive)
            return value;
        if (copies.TryGetValue(value, out var known))
            return known;
        if (value is Array array)
        {
            var copy = (Array)array.Clone();
            copies.Add(value, copy);
            if (copy.Rank == 1 && !copy.GetType().GetElementType()!.IsPrimitive)
            {
                for (var i = 0; i < copy.Length; i++)
                    copy.SetValue(CopyValue(copy.GetValue(i), copies), i);
            }
            return copy;
        }
        if (value is IList list && value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            var copy = (IList)Activator.CreateInstance(type)!;
            copies.Add(value, copy);
            foreach (var item in list)
                copy.Add(CopyValue(item, copies));
            return copy;
        }
        if (value is ICloneable original)
            return copies[value] = original.Clone();
        return value;
    }

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (fieldsToCopy.TryGetValue(type, out var known))
            return known;
        var fields = new List<FieldInfo>();
        for (var level = type; level != typeof(Component); level = level!.BaseType!)
        {
            foreach (var field in level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (!typeof(Delegate).IsAssignableFrom(field.FieldType))
                    fields.Add(field);
            }
        }
        return fieldsToCopy[type] = [.. fields];
    }
}
