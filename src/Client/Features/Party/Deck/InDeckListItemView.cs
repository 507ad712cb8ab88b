using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A place of the deck with the seal in it and what that can do.</summary>
public sealed class InDeckListItemView : BaseView
{
    public const float Width = 676;
    public const float Height = 116;
    const float SealSize = 100;
    const float TextLeft = SealSize + 28;

    readonly Card _card = new();
    readonly Sticker _notOrganizeImage = DeckView.EmptyPlace();
    readonly Label _notOrganizeText = Ui.Text(Type.Caption, "左から シールを えらんでね", TextAlign.MiddleLeft);
    readonly SceneObject _sealParent = new("Seal");
    readonly Label _nameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _levelText = Ui.Text(Type.Caption, align: TextAlign.MiddleRight);
    readonly Label _description = Ui.Text(Type.Note with { Size = 20, Wrap = true, Align = TextAlign.TopLeft });

    public InDeckListItemView(SealIconPresenter sealIcon)
    {
        sealIcon.Place.Stretch();
        _card.Place.Stretch();
        this.Put(
                _card,
                _notOrganizeImage.Spot(12, 8, SealSize, SealSize),
                _notOrganizeText.Spot(TextLeft, 8, Width - TextLeft - 20, SealSize),
                _sealParent.Put(sealIcon).Spot(12, 8, SealSize, SealSize),
                _nameText.Spot(TextLeft, 8, 420, 36),
                _levelText.Spot(Width - 120, 8, 100, 36),
                _description.Spot(TextLeft, 46, Width - TextLeft - 20, 62)
            )
            .Sized(Width, Height);
    }

    public void UpdateContent(SealDTO? seal)
    {
        _notOrganizeImage.Object.Active = _notOrganizeText.Object.Active = seal is null;
        _sealParent.Active = seal is not null;
        _nameText.Text = seal?.SealMaster.Name ?? "";
        _levelText.Text = seal is null ? "" : $"Lv.{seal.Level}";
        _description.Text = seal?.SealAbilityMasters is { Count: > 0 } ? seal.NowActiveAbilityMaster.Description : "";
    }

    public void UpdateSelected(bool show) => _card.Chosen = show;
}
