using Encore.Engine;

namespace Encore.Game;

/// <summary>The academies' grounds and rooms, as templates for their story scenes: "Academies/campus", "Rooms/3001".</summary>
internal static class WorldResources
{
    public static void Declare()
    {
        SaveVariables.AddContent(RoomLayouts);
        DecorationInventories.Declare();
        foreach (var academy in AcademyPlan.All)
        {
            Assets.Declare($"Academies/{academy.art}/Grounds", () => AcademyGrounds.Declare(academy));
            foreach (var room in academy.rooms) Assets.Declare(room.TemplatePath, () => RoomTemplate.Declare(room, academy));
        }
    }

    private static IEnumerable<(VariableRev, VarOwner)> RoomLayouts() =>
        from academy in AcademyPlan.All
        from room in academy.rooms
        from variable in new[]
        {
            new VariableRev(room.VariableName, "", PersistentTypeData.TypeData.String, RoomPlan.VariableCollection, "", Guid.Parse(room.LayoutVariable)),
            new VariableRev(room.LayoutVariable, "", PersistentTypeData.TypeData.String, RoomPlan.BackupCollection, "", Guid.Parse(RoomPlan.BackupOf(room.LayoutVariable))),
        }
        select (variable, VarOwner.System);
}
