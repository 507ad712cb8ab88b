/*
 * Draws one cell of the list and reports taps on it together with the place it shows. UpdateItem
 * may give the same cell another place at any time, so the current one is kept in a field and read
 * only when a tap arrives. The action button and the grey cover fill the same area, and the
 * place's IsActive decides whether the cover is on.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Shared;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>One place. A grey cover is over it if it isn't available.</summary>
public sealed class ReverseLookupInfoView : BaseView
{
    public const float Width = 960;
    public const float Height = 92;

    readonly Sticker _kind = new("", static (_, _) => { });
    readonly ScrollText _name = new(Type.Heading);
    readonly CustomButton _actionButton = Ui.Touchable(new Card(), CustomButton.SE_TYPE.DECIDE);
    readonly CustomButton _grayCoverButton;
    readonly Sticker _next = new("lookup-next", static (c, r) => Sign.Draw(c, Sign.Next, r.MidX, r.MidY, r.Width, Palette.CoralDeep));
    ReverseLookupInfoViewData? _currentViewData;

    public ReverseLookupInfoView()
    {
        var cover = new Sticker("lookup-cover", static (c, r) =>
        {
            c.DrawPath(Shape.Round(r, 22), Ink.Fill(Palette.Haze.Deep(.25f).Fade(.62f)));
            Sign.Draw(c, Sign.Lock, r.Right - 48, r.MidY, 34, SKColors.White);
        });
        // It has its own sound and its own observable, so a tap on an unavailable place can be
        // answered differently.
        _grayCoverButton = Ui.Touchable(cover, CustomButton.SE_TYPE.CANCEL);
        _actionButton.Place.Stretch();
        _grayCoverButton.Place.Stretch();
        _actionButton.Put(_kind.Spot(24, 24, 44, 44), _name.Spot(92, 16, Width - 200, 60), _next.Spot(Width - 68, 28, 36, 36));
        this.Put(_actionButton, _grayCoverButton.Hidden()).Sized(Width, Height);
    }

    public ScrollText ScrollText => _name;
    public Observable<ReverseLookupInfoViewData> ActionButtonObservable => Shown(_actionButton);
    public Observable<ReverseLookupInfoViewData> GrayCoverButtonObservable => Shown(_grayCoverButton);

    /// <summary>
    /// Looks up the place at the moment of the tap, so subscribers needn't subscribe again when the
    /// cell changes. Taps on an empty cell are dropped.
    /// </summary>
    Observable<ReverseLookupInfoViewData> Shown(CustomButton button) =>
        button.Clicked.Where(_ => _currentViewData is not null).Select(_ => _currentViewData!);

    public void UpdateItem(ReverseLookupInfoViewData? data, int index)
    {
        _currentViewData = data;
        _name.UpdateText(data?.Name ?? "");
        // Null data doesn't match the pattern, so an empty cell has no cover. The arrow is the
        // reverse of the cover: it shows only where the player can go on.
        _grayCoverButton.Object.Active = data is { IsActive: false };
        _next.Object.Active = !_grayCoverButton.Object.Active;
        // Quests, other kinds and null data fall through to the flag.
        var (sign, hue) = data?.PlaceKind switch
        {
            PLACE_KIND.STAR => (Sign.Star, Palette.GoldDeep),
            PLACE_KIND.SHOP => (Sign.Bag, Palette.MintDeep),
            PLACE_KIND.GACHA => (Sign.Packet, Palette.CoralDeep),
            PLACE_KIND.EXBossQuest => (Sign.Sword, Palette.Wine),
            _ => (Sign.Flag, Palette.Dusk),
        };
        _kind.Show((sign, hue, "lookup"), (c, r) => Sign.Draw(c, sign, r.MidX, r.MidY, r.Width, hue));
    }
}
