namespace Tarvo.Model;

/// <summary>Purchases that the player has paid for, but not received yet.</summary>
public interface ILeftPurchases
{
    /// <summary>Has the store deliver them, as opening the gem shop does.</summary>
    Task Fetch();
}
