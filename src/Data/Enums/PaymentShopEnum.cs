/*
 * DEFAULT is 0, so an unset kind reads as DEFAULT, not NORMAL_SHOP.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>Shops for real money.</summary>
public static class PaymentShopEnum
{
    public enum PAYMENT_KIND
    {
        NORMAL_SHOP = -999,
        DEFAULT = 0,
        SUBSCRIPTION = 10,
        BATTLEPASS = 20,
    }
}
