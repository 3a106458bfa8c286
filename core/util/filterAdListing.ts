/** Removes fields that lists don't show, such as the long `description`. */
export const filterAdListing = <A extends object>(listings: readonly A[] | null | undefined) =>
  (listings ?? []).map((listing): Omit<A, 'description' | 'percentase' | 'created_by'> => {
    const {
      description: _description,
      percentase: _percentase,
      created_by: _createdBy,
      ...kept
    } = {
      description: undefined,
      percentase: undefined,
      created_by: undefined,
      ...listing,
    };
    return kept;
  });
