using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Tarvo.Analyzers;

/// <summary>
/// The container fills members marked [Inject] or [Shared], so they are neither null nor unassigned. Only the syntax is read, which
/// keeps builds fast.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class InjectedMemberSuppressor : DiagnosticSuppressor
{
    const string Reason = "The container fills this member.";

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } =
        ImmutableArray.Create(
            new SuppressionDescriptor("TARVO101", "CS8618", Reason),
            new SuppressionDescriptor("TARVO102", "CS0649", Reason)
        );

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
        {
            // If the compiler reports a constructor, the member is the additional location.
            var place = diagnostic.AdditionalLocations.FirstOrDefault() ?? diagnostic.Location;
            var node = place.SourceTree?.GetRoot(context.CancellationToken).FindNode(place.SourceSpan);
            if (
                node?.FirstAncestorOrSelf<MemberDeclarationSyntax>() is { } member
                && (IsMarked(member) || IsSetByMarkedMethod(node, member))
            )
                context.ReportSuppression(
                    Suppression.Create(SupportedSuppressions.First(s => s.SuppressedDiagnosticId == diagnostic.Id), diagnostic)
                );
        }
    }

    static bool IsMarked(MemberDeclarationSyntax member) =>
        member.AttributeLists.SelectMany(list => list.Attributes).Any(mark => mark.Name.GetLastToken().Text is "Inject" or "Shared");

    /// <summary>As in <c>[Inject] void Setup(DialogManager dialogs) => _dialogs = dialogs;</c></summary>
    static bool IsSetByMarkedMethod(SyntaxNode node, MemberDeclarationSyntax member)
    {
        var name = (node as VariableDeclaratorSyntax)?.Identifier.Text ?? (node as PropertyDeclarationSyntax)?.Identifier.Text;
        return member.Parent is TypeDeclarationSyntax type
            && type.Members.OfType<MethodDeclarationSyntax>()
                .Where(IsMarked)
                .SelectMany(method => method.DescendantNodes().OfType<AssignmentExpressionSyntax>())
                .Any(assignment => assignment.Left.DescendantTokens().Any(token => token.Text == name));
    }
}
