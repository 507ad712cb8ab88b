namespace Tarvo.Model.Shop;

/// <summary>The month of birth that the player has confirmed. The dialog's caller stores it.</summary>
public sealed class AgeConfirmationDialogModel
{
    public int Year { get; private set; }
    public int Month { get; private set; }

    public void SetDate(int year, int month) => (Year, Month) = (year, month);
}
