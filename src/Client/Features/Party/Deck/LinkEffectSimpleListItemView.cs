using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Interface;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A link in a list: what it is called, which seals it asks for, and what it does.</summary>
public sealed class LinkEffectSimpleListItemView : BaseScrollItemView, IScrollItem
{
    public const float Width = 1180;
    public const float Height = 136;

    readonly Label _abilityNameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _requiredTagText = Ui.Text(Type.Small with { Color = Palette.CoralDeep }, align: TextAlign.MiddleLeft);
    readonly Label _descriptionText = Ui.Text(Type.Note with { Size = 24, Wrap = true, Align = TextAlign.TopLeft });
    readonly CustomButton _detailButton = Ui.Quiet("シール", Sign.Seal, 24);
    LinkEffectDetailDialogData? _currentViewData;

    public LinkEffectSimpleListItemView()
    {
        var card = Ui.Card(
            _abilityNameText.Spot(28, 12, 460, 42),
            _requiredTagText.Spot(500, 12, 460, 42),
            _descriptionText.Spot(28, 58, 930, 68),
            _detailButton.Spot(Width - 194, 34, 166, 68)
        );
        card.Place.Stretch();
        this.Put(card).Sized(Width, Height);
    }

    public Observable<LinkEffectDetailDialogData> DetailButtonObservable =>
        _detailButton.Clicked.Where(_ => _currentViewData is not null).Select(_ => _currentViewData!);

    public void UpdateItem(object itemData, int index)
    {
        UpdateItem(index);
        SetData((LinkEffectDetailDialogData)itemData, detailButtonActive: true);
    }

    public void SetData(LinkEffectDetailDialogData data, bool detailButtonActive)
    {
        _currentViewData = data;
        _detailButton.Object.Active = detailButtonActive;
        _abilityNameText.Text = data.PassiveAbilityMaster.Name;
        _requiredTagText.Text = data.RequiredTagText;
        _descriptionText.Text = data.PassiveAbilityMaster.Description;
    }
}
