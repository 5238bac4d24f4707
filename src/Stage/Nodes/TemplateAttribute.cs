namespace Stage.Nodes;

/// <summary>
/// Marks a static method that builds what stands under this exact name: <c>static void Build(Node node)</c> gets a
/// fresh, detached node and fills it.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>
/// Marks a static method that builds a scene: <c>static void Build(Node scene)</c>, whose children become the scene's
/// top nodes, or <c>static IEnumerator Build(Node scene)</c> for one built in steps, which may yield its progress.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SceneTemplateAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
