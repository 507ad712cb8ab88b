/*
 * Draws a link as a card that a scrolling list can reuse or a dialog can show by itself. Both ways
 * end in SetData, which stores the link and rewrites all texts; UpdateItem also takes the index
 * and shows the detail button. Clicks on that button send the stored link.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A link in a list: its name, the seals that it requires, and its effect.</summary>
public sealed class LinkEffectSimpleListItemView : BaseScrollItemView
{
    /// <summary>A link with the tags that it asks for, one for each of its rows.</summary>
    public sealed record ViewData(
        PassiveAbilityMaster PassiveAbilityMaster,
        IReadOnlyDictionary<string, PassiveAbilityTagMaster> PassiveAbilityTagMasterDic,
        IReadOnlyList<TagMaster?> RequireTagMasters
    );

    /// <summary>
    /// The dialogs compute their own widths and heights from these two sizes, so a change here
    /// resizes them as well.
    /// </summary>
    public const float Width = 1180;
    public const float Height = 136;

    readonly Label _abilityNameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _requiredTagText = Ui.Text(Type.Small with { Color = Palette.CoralDeep }, align: TextAlign.MiddleLeft);
    readonly Label _descriptionText = Ui.Text(Type.Note with { Size = 24, Wrap = true, Align = TextAlign.MiddleLeft });
    readonly CustomButton _detailButton = Ui.Quiet("シール", Sign.Seal, 24);
    ViewData? _currentViewData;

    public LinkEffectSimpleListItemView()
    {
        var card = Ui.Card(
            _abilityNameText.Spot(28, 16, 460, 42),
            _requiredTagText.Spot(500, 16, 460, 42),
            _descriptionText.Spot(28, 60, 930, 64),
            _detailButton.Spot(Width - 194, 34, 166, 68)
        );
        card.Place.Stretch();
        this.Put(card).Sized(Width, Height);
    }

    /// <summary>
    /// The link is read at the click, not at the subscription, so one subscription stays right when
    /// the item is reused. Clicks before the first data are dropped.
    /// </summary>
    public Observable<ViewData> DetailButtonObservable =>
        _detailButton.Clicked.Where(_ => _currentViewData is not null).Select(_ => _currentViewData!);

    public void UpdateItem(ViewData data, int index)
    {
        // Calls the inherited overload that takes only the index, not this method again.
        UpdateItem(index);
        SetData(data, detailButtonActive: true);
    }

    public void SetData(ViewData data, bool detailButtonActive)
    {
        _currentViewData = data;
        _detailButton.Object.Active = detailButtonActive;
        _abilityNameText.Text = data.PassiveAbilityMaster.Name;
        // Rows and tags are paired by position, so both must have the same order, and surplus
        // entries on either side are ignored. Tags A and B with 3 and 2 required give "[A × 3, B ×
        // 2]"; a null tag leaves its name blank but keeps the number.
        var needs = data.PassiveAbilityTagMasterDic.Values.Zip(data.RequireTagMasters, static (row, tag) =>
            $"{tag?.Name} × {row.RequireNum}"
        );
        _requiredTagText.Text = $"[{string.Join(", ", needs)}]";
        _descriptionText.Text = data.PassiveAbilityMaster.Description;
    }
}
