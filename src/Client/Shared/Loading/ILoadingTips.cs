namespace Tarvo.View.Loading;

/// <summary>What there is to read while the game loads.</summary>
public interface ILoadingTips
{
    /// <param name="kindCode">Of the event that is being entered; empty for any tip.</param>
    void Show(string kindCode);
}
