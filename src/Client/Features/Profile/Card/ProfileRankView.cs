/*
 * Shows one row with a ranking's name, a medal and the place; the constructor builds it once, and
 * SetRank can be called again for each new place.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>A player's place in a ranking; the first three have a medal.</summary>
public sealed class ProfileRankView : BaseView
{
    /// <summary>
    /// Ordered by place: rank 1 takes index 0. The length also decides how many places get a medal.
    /// </summary>
    static readonly SKColor[] _medals = [Palette.Gold, new(0xFFC3CDE4), new(0xFFD79A6B)];

    /// <summary>
    /// Starts with an empty drawing; SetRank supplies the real one.
    /// </summary>
    readonly Sticker _medal = new Sticker("medal", static (_, _) => { }, 8).Sized(40, 40);
    readonly Label _rankText = Ui.Text(Type.Number, align: TextAlign.MiddleRight);

    public ProfileRankView(string ranking) => Ui.Field(ranking, _medal, _rankText).FillAcross().High(44).With(this);

    /// <param name="rank">0 for a player who isn't listed.</param>
    public void SetRank(int rank)
    {
        _rankText.Text = rank == 0 ? "- 位" : $"{rank} 位";
        // With three colours, ranks 1 to 3 pass, while 0 and 4 hide the medal.
        _medal.Object.Active = rank >= 1 && rank <= _medals.Length;
        // Drawing only a visible medal also keeps the index below in range: rank 0 would ask for
        // -1.
        if (_medal.Object.ActiveSelf)
            _medal.Show((rank, "medal"), (c, r) =>
            {
                c.Sticker(Shape.Scallop(r.MidX, r.MidY, 17, 17, 10), Ink.Fill(_medals[rank - 1]), 3, 2);
                Sign.Draw(c, Sign.Star, r.MidX, r.MidY, 22, SKColors.White);
            });
    }
}
