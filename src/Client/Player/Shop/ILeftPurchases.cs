namespace Tarvo.Model;

/// <summary>Purchases that the player has paid for, and whose goods have not come yet.</summary>
public interface ILeftPurchases
{
    /// <summary>Has the store deliver what it has kept, as opening the gem shop does.</summary>
    Task Fetch();
}
