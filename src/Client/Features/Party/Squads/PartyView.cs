/*
 * Draws one squad as a panel with a heading, four unit places in a two by two grid and a box for
 * the leader's ability. The constants derive the grid and the footer from the panel's width and
 * the size of a unit place, so a change to one moves the rest. SetLeaderText sizes and places the
 * footer anew with each text, and the constructor calls it once so that the box has a size from
 * the start.
 */
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View.PartyEdit;

/// <summary>A squad's panel, with its units, its power and its leader's ability.</summary>
public sealed class PartyView : BaseView
{
    public const float Width = 440;
    public const float Height = 648;
    const float Margin = 28;
    const float Inner = Width - Margin * 2;
    /// <summary>
    /// The width left over between two unit places: 440 less two margins of 28 leaves 384, less the
    /// two places. The same gap separates the rows.
    /// </summary>
    const float Gap = Inner - UnitParentView.Width * 2;
    const float SlotsTop = 84;
    const float FooterTop = SlotsTop + 2 * UnitParentView.Height + Gap + 5;
    const int MaxLineCount = 4;
    const float Padding = 30;

    readonly Label _powerText = Ui.Text(Type.Small with { Size = 24 }, align: TextAlign.MiddleRight);
    readonly Label _leaderText = Ui.Text(Type.Note with { Size = 20, Color = Palette.Plum, Wrap = true, LineSpacing = 0 });
    readonly Sticker _footer = new("leader skill", static (c, r) => c.DrawPath(Shape.Round(r, 16), Ink.Fill(Palette.Crease.Fade(.6f))), 0);

    public PartyView(PartyEnum.PARTY_INDEX partyIndex)
    {
        var scroll = Ui.Scroll(Ui.Column(_leaderText.FillAcross()));
        scroll.Place.Stretch(16, Padding / 2, 16, Padding / 2);
        var panel = Ui.Panel(
            null,
            Ui.Text(Type.Heading, partyIndex.GetValue<string>("LABEL") ?? "", TextAlign.MiddleLeft).Spot(36, 16, 200, 44),
            _powerText.Spot(224, 16, 180, 44),
            _footer.Put(scroll)
        );
        panel.Place.Stretch();
        this.Put(panel).Sized(Width, Height);
        // The remainder gives the column and the division the row, so place 1 is at the upper
        // right and place 2 at the lower left.
        foreach (var place in Enumerable.Range(0, 4))
            this.Put(
                new UnitParentPresenter((PartyEnum.POSITION_INDEX)place).Spot(
                    Margin + place % 2 * (UnitParentView.Width + Gap),
                    SlotsTop + place / 2 * (UnitParentView.Height + Gap),
                    UnitParentView.Width,
                    UnitParentView.Height
                )
            );
        SetLeaderText(null);
    }

    public void SetPowerText(int totalPower) => _powerText.Text = $"戦力 {totalPower}";

    /// <summary>The box grows with the text, up to four lines. Longer texts scroll.</summary>
    public void SetLeaderText(PassiveAbilityMaster? master)
    {
        var text = _leaderText.Text = master?.Description ?? "リーダースキルが選択されていません";
        // The height of four lines is measured from a sample of four one-character lines, so it
        // follows the font and the line spacing of the label.
        var (whole, most) = (Measure(text), Measure(string.Join('\n', Enumerable.Repeat("あ", MaxLineCount))));
        var height = Math.Min(whole, most) + Padding;
        // Centres the box in the space from FooterTop to 20 above the panel's lower edge. When the
        // box is taller than that space, Max keeps it from sliding up over the units.
        _footer.Spot(Margin, FooterTop + Math.Max(0, Height - 20 - FooterTop - height) / 2, Inner, height);

        // The measuring width is 384 less 32, which matches the scroll's inset of 16 on both
        // sides. If the two differ, lines wrap differently from what was measured.
        float Measure(string words) => _leaderText.Measure(words, Inner - 32).Y;
    }
}
