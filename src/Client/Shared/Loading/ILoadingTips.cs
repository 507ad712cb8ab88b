namespace Tarvo.View.Loading;

/// <summary>The tips on the loading screen.</summary>
public interface ILoadingTips
{
    /// <param name="kindCode">The code of the event that the player is entering; empty for any tip.</param>
    void Show(string kindCode);
}
