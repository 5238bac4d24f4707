using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Stage.Nodes;

/// <summary>Copies a live tree, with what it holds of itself pointing into the copy.</summary>
public sealed partial class Node
{
    private static readonly Dictionary<Type, FieldInfo[]> fieldsToCopy = [];
    private static readonly Dictionary<Type, FieldInfo[]> innerFields = [];

    /// <summary>
    /// A copy of this node with all below it, detached until it gets a parent. Fields are copied as they stand, lists,
    /// arrays, what is <see cref="ICloneable"/> and each <see cref="IInnerPart"/> as new ones; event handlers stay behind.
    /// </summary>
    public Node Copy(Node? parent = null)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = CopyTree(copies);
        foreach (var (original, twin) in copies.ToArray())
        {
            if (original is not Component component)
                continue;
            CopyFields(original, twin, copies);
            ((Component)twin).CallCopiedFrom(component);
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
        if (value is IInnerPart)
            return CopyInner(value, copies);
        if (value is ICloneable original and not Delegate)
            return copies[value] = original.Clone();
        return value;
    }

    private static object CopyInner(object part, Dictionary<object, object> copies)
    {
        var copy = copies[part] = RuntimeHelpers.GetUninitializedObject(part.GetType());
        foreach (var field in AllFieldsOf(part.GetType()))
        {
            var value = field.GetValue(part);
            field.SetValue(copy, value is Delegate call ? Retarget(call, copies) : CopyValue(value, copies));
        }
        return copy;
    }

    /// <summary>The same function, speaking of the copied tree instead of the original.</summary>
    private static Delegate Retarget(Delegate call, Dictionary<object, object> copies)
    {
        if (call.Target is not { } target)
            return call;
        if (copies.TryGetValue(target, out var twin))
            return Delegate.CreateDelegate(call.GetType(), twin, call.Method);
        return target.GetType().IsDefined(typeof(CompilerGeneratedAttribute), false) && AllFieldsOf(target.GetType()).Length > 0
            ? Delegate.CreateDelegate(call.GetType(), CopyCaptured(target, copies), call.Method)
            : call;
    }

    /// <summary>The variables that a function has taken with it. Only those that mean the tree change.</summary>
    private static object CopyCaptured(object captured, Dictionary<object, object> copies)
    {
        var copy = copies[captured] = RuntimeHelpers.GetUninitializedObject(captured.GetType());
        foreach (var field in AllFieldsOf(captured.GetType()))
        {
            var value = field.GetValue(captured);
            field.SetValue(copy, value switch
            {
                null => null,
                _ when copies.TryGetValue(value, out var twin) => twin,
                Delegate call => Retarget(call, copies),
                _ when value.GetType().IsDefined(typeof(CompilerGeneratedAttribute), false) => CopyCaptured(value, copies),
                _ => value,
            });
        }
        return copy;
    }

    private static FieldInfo[] AllFieldsOf(Type type)
    {
        if (innerFields.TryGetValue(type, out var known))
            return known;
        var fields = new List<FieldInfo>();
        for (var level = type; level != null; level = level.BaseType)
            fields.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        return innerFields[type] = [.. fields];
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
