namespace Tarvo.Art;

/// <summary>The cover above a place, which hides the sky.</summary>
enum Cover
{
    None,

    /// <summary>Leaves or water: there is light, but no sky.</summary>
    Canopy,

    /// <summary>The sky and its weather are seen through windows.</summary>
    Roof,
}
