namespace Tarvo.View.Home;

/// <summary>A row of the small pictures that the server puts on the home screen.</summary>
public sealed class MiniIconsParentView : BaseView
{
    readonly HorizontalGroup _miniIconRoot = Ui.Row();

    public MiniIconsParentView()
    {
        (_miniIconRoot.Spacing, _miniIconRoot.Align) = (16, LayoutAlign.MiddleRight);
        (_miniIconRoot.ControlWidth, _miniIconRoot.ControlHeight) = (false, false);
        _miniIconRoot.Place.Stretch();
        this.Put(_miniIconRoot);
    }

    public void Add(SceneObject icon) => _miniIconRoot.Put(icon);

    public SceneObject CreateIconObject(ObjectTemplate template) => vInstantiate(template, Object);
}
