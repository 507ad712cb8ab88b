namespace Tarvo.Interface;

/// <summary>The frame around a seal in a list, such as a mark for the selected one or a place in a deck.</summary>
public interface ISealListItemFrame
{
    SceneObject SealIconParent { get; }

    /// <summary>Called when the icon has been added, so that the frame can set it up again.</summary>
    void InitializeAfterChild();
}
