using Tarvo.Art;

namespace Tarvo.View.Battle;

public sealed class StartBuffPositionView : BaseView
{
    const float FINAL_POSITION_Y = 200;
    const float SPENT_SEC = 5;
    const float ReadableSec = 1.1f;

    /// <summary>The view is shrunk, so that a name ends its rise over its own fighter and not over the row behind.</summary>
    const float Zoom = .16f;

    static readonly ObjectTemplate _startBuffPrefab = new("StartBuff", static () =>
    {
        var name = Ui.Text(Type.Tag with { Size = 20, Plate = Palette.Night.Fade(.85f) }, align: TextAlign.MiddleLeft)
            .Sized(300, 40)
            .Named("Name");
        name.Place.Pivot = new(0, .5f);
        var icon = new BuffIconView(28);
        return new SceneObject("StartBuff").Put(name, icon);
    });

    public StartBuffPositionView() => Place.LocalScale = new(Zoom, Zoom, 1);

    public void CreateStartBuff(BuffViewData buffData)
    {
        var startBuff = vInstantiate(_startBuffPrefab, Object);
        var (name, icon) = (startBuff.Find("Name")!.Get<Label>()!, startBuff.GetInChildren<BuffIconView>()!);
        name.Text = buffData.Name;
        icon.Initialize(buffData, 0).Forget();
        var half = Math.Min(300, name.PreferredWidth) / 2;
        (icon.Place.AnchoredPosition, name.Place.AnchoredPosition) = (new(-half - 2, 0), new(-half + 12, 0));
        startBuff.Place.LocalScale = new(1 / Zoom, 1 / Zoom, 1);
        startBuff.Add(new Callout(() => new(new(-half - 16, -15), new(2 * half + 30, 30))));
        StartBuffRising(startBuff, startBuff.Add(new CanvasGroup())).Forget();
    }

    async Task StartBuffRising(SceneObject startBuff, CanvasGroup group)
    {
        for (var spent = 0f; spent < SPENT_SEC; spent += Time.Delta)
        {
            var at = startBuff.Place.AnchoredPosition;
            startBuff.Place.AnchoredPosition = at with { Y = at.Y + (FINAL_POSITION_Y - at.Y) * (spent / SPENT_SEC) * Time.Scale };
            // It can be read at first, and doesn't hide the field for long.
            group.Alpha = Math.Clamp((ReadableSec - spent) * 5, 0, 1);
            startBuff.Active = group.Alpha > 0;
            await Wait.NextFrame(Gone);
        }
        startBuff.Destroy();
    }
}
