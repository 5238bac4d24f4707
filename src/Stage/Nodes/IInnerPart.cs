namespace Stage.Nodes;

/// <summary>
/// Marks what a component holds for itself alone and what speaks of the tree around it: a copied node gets a copy of it,
/// whose fields and functions mean the copied tree.
/// </summary>
public interface IInnerPart;
