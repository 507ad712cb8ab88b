/*
 * Lays out one fixed-size row: the component given to the constructor on the left, and texts
 * beside it that switch between a prompt for an empty place and the seal's details. The
 * constructor places everything once; UpdateContent then changes only texts and visibility, so it
 * can be called again for another seal. It doesn't touch the frame, which the caller has to update
 * with the same seal.
 */
namespace Tarvo.View;

/// <summary>A place of the deck, with its seal's name, level and ability.</summary>
public sealed class InDeckListItemView : BaseView
{
    public const float Width = 676;
    public const float Height = 108;
    const float SealSize = 92;
    /// <summary>
    /// The frame spans 12 to 104, so texts that start at 92 + 28 = 120 keep a gap of 16.
    /// </summary>
    const float TextLeft = SealSize + 28;

    readonly Card _card = new();

    readonly Label _notOrganizeText = Ui.Text(Type.Caption, "左からシールを選んでね", TextAlign.MiddleLeft);

    readonly Label _nameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _levelText = Ui.Text(Type.Small);
    readonly SceneObject _levelObject;
    readonly Label _description = Ui.Text(Type.Note with { Size = 20, Wrap = true, Align = TextAlign.TopLeft });

    public InDeckListItemView(Component frame)
    {
        _levelObject = Ui.Row(Ui.Text(Type.Caption, "Lv."), _levelText).Gap(2).Aligned(LayoutAlign.MiddleRight);
        _card.Place.Stretch();
        this.Put(
                _card,
                _notOrganizeText.Spot(TextLeft, 8, Width - TextLeft - 20, SealSize),
                frame.Spot(12, 8, SealSize, SealSize),
                _nameText.Spot(TextLeft, 6, 420, 36),
                _levelObject.Spot(Width - 120, 6, 100, 36),
                _description.Spot(TextLeft, 42, Width - TextLeft - 20, 62)
            )
            .Sized(Width, Height);
    }

    public void UpdateContent(SealDTO? seal)
    {
        (_notOrganizeText.Object.Active, _levelObject.Active) = (seal is null, seal is not null);
        _nameText.Text = seal?.SealMaster.Name ?? "";
        // Without a seal this becomes an empty string, because interpolation prints null as
        // nothing.
        _levelText.Text = $"{seal?.Level}";
        // The active ability is read only if the list has entries; no seal, no list and an empty
        // list all clear the text.
        _description.Text = seal?.SealAbilityMasters is { Count: > 0 } ? seal.NowActiveAbilityMaster.Description : "";
    }
}
