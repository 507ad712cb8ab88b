/*
 * Serves two independent lookups, navigators by the kind of function and comment lines by comment
 * code. Both use indexes that the constructor builds, and each key leads to a list of rows.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The characters that accompany the player on a screen, and their lines.</summary>
public sealed class NavigatorMasterModel : MasterModel
{
    readonly MasterIndex<NavigatorEnum.FUNCTION_KIND, IReadOnlyList<SceneNavigatorMaster>> _sceneNavigatorMasterDic;
    readonly MasterIndex<string, IReadOnlyList<NavigatorCommentMaster>> _navigatorCommentMasterDic;

    public NavigatorMasterModel()
    {
        _sceneNavigatorMasterDic = Table<SceneNavigatorMaster>().ByParent(row => row.Kind);
        _navigatorCommentMasterDic = Table<NavigatorCommentMaster>().ByParent(row => row.CommentCode);
    }

    /// <summary>
    /// A kind without rows is reported and gives null, not an empty list, so callers must check
    /// before they loop.
    /// </summary>
    public IReadOnlyList<SceneNavigatorMaster>? GetSceneNavigatorMasters(NavigatorEnum.FUNCTION_KIND kind) =>
        _sceneNavigatorMasterDic.Get(
            kind,
            Miss.Error("NavigatorMasterModel.GetSceneNavigatorMasters: kind=", " のシーンナビゲータマスターが見つかりません")
        );

    /// <summary>
    /// Several rows can share one CommentCode, so the result is a list; it is null when the code is
    /// unknown.
    /// </summary>
    public IReadOnlyList<NavigatorCommentMaster>? GetNavigatorCommentMasters(string? commentCode) =>
        _navigatorCommentMasterDic.Get(
            commentCode,
            Miss.Error("NavigatorMasterModel.GetNavigatorCommentMasters: commentCode=", " のナビゲータコメントマスターが見つかりません")
        );
}
