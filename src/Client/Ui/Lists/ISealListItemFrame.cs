namespace Tarvo.Interface;

/// <summary>What stands around a seal in a list: a mark for the chosen one, a place in a deck.</summary>
public interface ISealListItemFrame
{
    /// <summary>Where the seal's icon is put.</summary>
    SceneObject SealIconParent { get; }

    /// <summary>The icon is there; the frame may set it up anew.</summary>
    void InitializeAfterChild();
}
