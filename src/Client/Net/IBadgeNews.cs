namespace Tarvo.Model;

/// <summary>Takes what an answer changed for the badges of whatever screen the player is on.</summary>
public interface IBadgeNews
{
    /// <summary>Their rewards have just got ready.</summary>
    void MissionsAreReady(IReadOnlyList<string> missionCodes);

    /// <summary>So many presents are in the box now.</summary>
    void PresentsWait(int count);
}
