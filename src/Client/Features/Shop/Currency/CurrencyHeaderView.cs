/*
 * Builds a right-aligned row and fills it on request with hidden places of equal size, each
 * holding one currency view. The caller gets the places back in order and has to activate the ones
 * it wants to show.
 */
namespace Tarvo.View;

/// <summary>A row of currencies, aligned to the right.</summary>
public sealed class CurrencyHeaderView : BaseView
{
    readonly HorizontalGroup _row = new() { Align = LayoutAlign.MiddleRight };

    /// <summary>
    /// The row is 900 wide, three items of 300, whatever infoCount is asked for later.
    /// </summary>
    public CurrencyHeaderView() => this.With(_row).Sized(CurrencyInfoItemView.Width * 3, CurrencyInfoItemView.Height);

    /// <returns>The places for the currencies, in order and hidden.</returns>
    public IReadOnlyList<SceneObject> CreateCurrencyInfos(int infoCount)
    {
        var infos = new SceneObject[infoCount];
        for (var i = 0; i < infoCount; i++)
        {
            infos[i] = new SceneObject("Currency").Put(new CurrencyInfoItemView());
            infos[i].Place.Sized(CurrencyInfoItemView.Width, CurrencyInfoItemView.Height);
            infos[i].Add(new LayoutElement { PreferredWidth = CurrencyInfoItemView.Width, PreferredHeight = CurrencyInfoItemView.Height });
            infos[i].Active = false;
        }
        Object.Put(infos);
        return infos;
    }
}
