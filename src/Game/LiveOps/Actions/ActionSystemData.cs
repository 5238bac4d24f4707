namespace Game.LiveOps;

/// <summary>An action document: its kind and its parameters.</summary>
public class ActionSystemData<T> where T : class
{
    public string type = "";
    public T? param;
}
