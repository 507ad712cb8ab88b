namespace Tarvo.View.Shared;

/// <summary>A row of results with a unit instead of the label. The label is only a number beside it.</summary>
public sealed class JourneyResultItemView : SkipResultItemView
{
    readonly Image _unitIcon = new() { TakesHits = false };

    public JourneyResultItemView()
    {
        _card.Put(_unitIcon.Spot(64, 36, 124, 124).Hidden());
        _numText.Spot(24, 72, 40, 52);
        _playerExpText.Spot(208, 78, 190, 40);
    }

    public async Task SetUnitIcon(UnitMaster unitMaster)
    {
        await SetImage(_unitIcon, unitMaster.IconName);
        if (!IsGone)
            _unitIcon.Object.Active = true;
    }
}
