/*
 * Turns a sculpted distance form into triangles with one point per grid cell that the surface
 * cuts. Build lays a padded grid over the bounds, has Sample fill it with distances (below zero is
 * inside), puts a point in each cell of mixed signs, then joins the points of four neighbouring
 * cells into two triangles. Crossing gives the first guess for a point and Settle pulls it towards
 * the surface. Points must all exist before the faces are made, because Quad looks them up by
 * cell.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Finds the surface of a sculpted form on a grid and makes triangles of it.</summary>
internal static class Surface
{
    private const int Block = 6;

    /// <summary>From the middle of a block to its farthest corner, and a cell more.</summary>
    private static float Reach(float cell) => (Block / 2f + 1) * 1.74f * cell;

    public static (List<Vector3> Points, List<(int A, int B, int C)> Faces) Build(Sculpt form, (Vector3 Min, Vector3 Max) bounds, float cell, float melt)
    {
        // The grid starts 1.5 cells before the bounds and runs past their end. With an extent of
        // 10.5 cells there are 14 samples, the last at 13 - 1.5 = 11.5, one cell beyond.
        var origin = bounds.Min - new Vector3(cell * 1.5f);
        var size = (bounds.Max - bounds.Min) / cell + new Vector3(4);
        int nx = (int)size.X, ny = (int)size.Y, nz = (int)size.Z;
        var values = Sample(form, origin, cell, nx, ny, nz, melt);
        int At(int x, int y, int z) => (z * ny + y) * nx + x;

        var points = new List<Vector3>();
        // Maps a cell, named by the sample index of its lowest corner, to its place in the list of
        // points.
        var pointOf = new Dictionary<int, int>();
        var near = new Sculpt(melt);
        for (var bz = 0; bz < nz - 1; bz += Block)
            for (var by = 0; by < ny - 1; by += Block)
                for (var bx = 0; bx < nx - 1; bx += Block)
                    Points(bx, by, bz);

        void Points(int bx, int by, int bz)
        {
            var found = false;
            Span<float> corner = stackalloc float[8];
            for (var z = bz; z < Math.Min(bz + Block, nz - 1); z++)
                for (var y = by; y < Math.Min(by + Block, ny - 1); y++)
                    for (var x = bx; x < Math.Min(bx + Block, nx - 1); x++)
                    {
                        var inside = 0;
                        for (var i = 0; i < 8; i++)
                        {
                            // The bits of i choose the corner: 1 is X, 2 is Y, 4 is Z, so i = 5
                            // reads x + 1, y, z + 1. Crossing decodes the same order.
                            corner[i] = values[At(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2))];
                            inside += corner[i] < 0 ? 1 : 0;
                        }
                        if (inside is 0 or 8)
                            continue;
                        // The local form is gathered only at the first cut cell of a block, before
                        // Settle reads it.
                        if (!found)
                            form.Around(Middle(bx, by, bz), Reach(cell), near);
                        found = true;
                        pointOf[At(x, y, z)] = points.Count;
                        points.Add(Settle(near, origin + (new Vector3(x, y, z) + Crossing(corner)) * cell, cell));
                    }
        }

        Vector3 Middle(int x, int y, int z) => origin + (new Vector3(x, y, z) + new Vector3(Block / 2f)) * cell;

        var faces = new List<(int, int, int)>();
        void Quad(bool outward, int a, int b, int c, int d)
        {
            // The out arguments overwrite the cell keys with point indices, so the faces below
            // hold indices.
            if (!pointOf.TryGetValue(a, out a) || !pointOf.TryGetValue(b, out b) || !pointOf.TryGetValue(c, out c) || !pointOf.TryGetValue(d, out d))
                return;
            // The corners run anticlockwise as seen from the positive side of the axis; swapping b
            // and d turns the face round when the inside lies there.
            if (!outward)
                (b, d) = (d, b);
            faces.Add((a, b, c));
            faces.Add((a, c, d));
        }
        // Starts at 1 because each quad reaches back one cell on two axes. A surface crossing the
        // outermost samples would stay open, hence the padding.
        for (var z = 1; z < nz - 1; z++)
            for (var y = 1; y < ny - 1; y++)
                for (var x = 1; x < nx - 1; x++)
                {
                    var here = values[At(x, y, z)] < 0;
                    if (here != values[At(x + 1, y, z)] < 0)
                        Quad(here, At(x, y - 1, z - 1), At(x, y, z - 1), At(x, y, z), At(x, y - 1, z));
                    if (here != values[At(x, y + 1, z)] < 0)
                        Quad(here, At(x - 1, y, z - 1), At(x - 1, y, z), At(x, y, z), At(x, y, z - 1));
                    if (here != values[At(x, y, z + 1)] < 0)
                        Quad(here, At(x - 1, y - 1, z), At(x, y - 1, z), At(x, y, z), At(x - 1, y, z));
                }
        return (points, faces);
    }

    /// <summary>Samples the form; blocks far from its surface take the value of their middle.</summary>
    private static float[] Sample(Sculpt form, Vector3 origin, float cell, int nx, int ny, int nz, float melt)
    {
        var values = new float[nx * ny * nz];
        // A corner lies about 5.2 cells from the middle of its block, well under these 10.8 plus
        // melt, so a skipped block needs only the right sign.
        var reach = Block * cell * 1.8f + melt;
        var local = new Sculpt(melt);
        for (var bz = 0; bz < nz; bz += Block)
            for (var by = 0; by < ny; by += Block)
                for (var bx = 0; bx < nx; bx += Block)
                {
                    var centre = origin + (new Vector3(bx, by, bz) + new Vector3(Block / 2f)) * cell;
                    var middle = form.Distance(centre);
                    var near = MathF.Abs(middle) < reach;
                    if (near)
                        form.Around(centre, Reach(cell), local);
                    for (var z = bz; z < Math.Min(bz + Block, nz); z++)
                        for (var y = by; y < Math.Min(by + Block, ny); y++)
                            for (var x = bx; x < Math.Min(bx + Block, nx); x++)
                                values[(z * ny + y) * nx + x] = near ? local.Distance(origin + new Vector3(x, y, z) * cell) : middle;
                }
        return values;
    }

    /// <summary>The mean of the places where the surface cuts the edges of a cell.</summary>
    private static Vector3 Crossing(ReadOnlySpan<float> corner)
    {
        var sum = Vector3.Zero;
        var count = 0;
        for (var i = 0; i < 8; i++)
            for (var axis = 1; axis < 8; axis <<= 1)
            {
                var j = i | axis;
                // Takes each of the twelve edges once, from its lower end, and keeps those with a
                // change of sign.
                if (j == i || corner[i] < 0 == corner[j] < 0)
                    continue;
                // Values of -0.02 and 0.06 give t = 0.25. The signs differ, so the divisor is not
                // zero.
                var t = corner[i] / (corner[i] - corner[j]);
                Vector3 a = new(i & 1, i >> 1 & 1, i >> 2), b = new(j & 1, j >> 1 & 1, j >> 2);
                sum += Vector3.Lerp(a, b, t);
                count++;
            }
        // Callers must pass corners of mixed sign; otherwise count is zero and the point is not a
        // number.
        return sum / count;
    }

    /// <summary>Moves a point onto the true surface, at most half a cell.</summary>
    private static Vector3 Settle(Sculpt form, Vector3 p, float cell)
    {
        var step = cell * 0.1f;
        var here = form.Distance(p);
        var slope = new Vector3(
            form.Distance(p + new Vector3(step, 0, 0)) - here,
            form.Distance(p + new Vector3(0, step, 0)) - here,
            form.Distance(p + new Vector3(0, 0, step)) - here) / step;
        // One Newton step along the measured slope. The floor of 0.1 keeps a flat slope from
        // dividing by zero.
        var by = slope * (-here / Math.Max(slope.LengthSquared(), 0.1f));
        var length = by.Length();
        return p + (length > cell * 0.5f ? by * (cell * 0.5f / length) : by);
    }
}
