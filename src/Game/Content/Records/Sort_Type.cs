namespace Game.Content;

public enum Sort_Type
{
    None,
    ASC,
    DESC,
}
