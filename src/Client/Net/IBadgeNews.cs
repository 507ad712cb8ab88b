namespace Tarvo.Model;

/// <summary>Updates badges with the news in server responses, whatever screen is open.</summary>
public interface IBadgeNews
{
    /// <summary>Called when the rewards of missions have just become available.</summary>
    void MissionsAreReady(IReadOnlyList<string> missionCodes);

    /// <summary>Called with the number of presents in the box.</summary>
    void PresentsWait(int count);
}
